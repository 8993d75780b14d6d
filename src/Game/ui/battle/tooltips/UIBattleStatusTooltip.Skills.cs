/*
 * Fills the skill and ability area of the tooltip and sets the height of the frame. ShowSkills
 * picks the skill ids, fills a slot for each, and then switches the ability block, the skill area
 * and the bottom line on or off. ShowGradeAbilities fills the normal and the awakening ability
 * slots and sorts them together. SetStatusInfo calls ShowSkills before it places the tooltip, and
 * reaches ShowGradeAbilities only for heroes.
 */
using Engine;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the unit's skills, and the abilities that the hero gains through promotions.</summary>
public sealed partial class UIBattleStatusTooltip
{
    /// <summary>
    /// The number of rows in a full tooltip: two skills, or one skill and the ability block.
    /// </summary>
    private const int MostSkills = 2;

    public SceneObject skillGrid = null!;
    public SceneObject gradeAbilityNormalGrid = null!;
    public SceneObject gradeAbilityAwakeningGrid = null!;
    public SceneObject ability = null!;
    public SceneObject skillArea = null!;
    public SceneObject bottomLine = null!;
    public float defaultHeight = 400;
    public float skillHeight = 200;
    public float noSkillHeight = 500;

    private readonly List<UIBattleTooltipSkillSlot> skillSlots = [];
    private readonly List<UICharacterGradeAbilityNormalSlot> gradeAbilityNormalSlots = [];
    private readonly List<UICharacterGradeAbilityNormalSlot> gradeAbilityAwakeningSlots = [];

    private void ShowSkills(BattlePlayer player)
    {
        var characterId = player.GetCharacterId();
        var hero = commonDataStore.GetCharacterData(characterId);
        var hasAbility = commonDataStore.GetCharacterGradeAbility().Exists(row => row.CharacterId == characterId);
        // A character with grade abilities shows one skill, which leaves the second row for the
        // abilities. A unit without character data gets an empty list.
        List<int> skillIds = [.. hero?.GetOpenSkillIds().Take(hasAbility ? 1 : MostSkills) ?? []];
        UIHelper.CreateSlot(nameof(UIBattleTooltipSkillSlot), skillSlots, skillGrid, 1, skillIds.Count);
        UIHelper.ShowSlots(skillSlots, skillIds, (slot, id) =>
        {
            // Prefer the unit's own copy of the skill, because it includes what promotions have added.
            if ((player.GetSkills().Find(own => own.GetSkillId() == id)?.SkillData ?? commonDataStore.GetSkillData(id)) is not { } skill) return;
            slot.skillNameText.Text = GetText(skill.NameKey);
            slot.skillDescText.Text = UIHelper.AutoSetValuesSkillDesc(hero, GetText(skill.DescKey), skill, commonDataStore);
            slot.skillIcon.Sprite = CodeHelper.GetSprite("UI_SkillIcon", skill.IconName);
        });

        // The ability block takes the second row, so a character with abilities counts as two
        // rows.
        var rows = hasAbility ? MostSkills : skillIds.Count;
        ability.IsActive = hasAbility;
        skillArea.IsActive = skillIds.Count > 0;
        bottomLine.IsActive = skillIds.Count > 0 && rows == MostSkills;
        // With the default values, one skill without abilities gives 400 + 200 * 1 = 600, and two
        // rows give 800. Without skills the height is 500, whatever rows says.
        frameRect.Height = skillIds.Count == 0 ? noSkillHeight : defaultHeight + skillHeight * rows;
    }

    private void ShowGradeAbilities(ServerCharacterData hero)
    {
        UIHelper.UpdateCharacterGradeAbility("UICharacterGradeAbilityBattleSlot", commonDataStore, hero.characterId, hero.grade,
            gradeAbilityNormalSlots, gradeAbilityNormalGrid, isAwakening: false);
        UIHelper.UpdateCharacterGradeAbility("UICharacterGradeAbilityAwakeningBattleSlot", commonDataStore, hero.characterId, hero.grade,
            gradeAbilityAwakeningSlots, gradeAbilityAwakeningGrid, isAwakening: true);
        // The two lists are joined in a temporary one, so the sort sees all slots at once and the
        // fields keep their own order.
        UIHelper.SortGradeAbilities([.. gradeAbilityNormalSlots, .. gradeAbilityAwakeningSlots]);
    }
}
