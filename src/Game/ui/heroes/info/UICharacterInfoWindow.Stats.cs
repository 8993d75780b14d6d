/*
 * Fills the skill, stats, abilities and synergies of the hero's window. The three refresh methods
 * read `hero` and `heroData`, so both must be set before they run. They don't depend on each
 * other's results, but each works from the hero's current grade, level or id, so they have to run
 * again when one of these changes. The slot lists are kept between refreshes and reused for the
 * next hero.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows the hero's skill, stats, synergies and grade abilities.</summary>
public sealed partial class UICharacterInfoWindow
{
    public Image skillIcon = null!;
    public Label skillNameText = null!;
    public Label skillDescText = null!;
    public Label battlePowerText = null!;
    public SceneObject statusGrid = null!;
    public SceneObject synergyGrid = null!;
    public SceneObject gradeAbilityGrid = null!;

    private readonly List<UICharacterStatSlot> statusSlots = [];
    private readonly List<UILobbySynergySlot> synergySlots = [];
    private readonly List<UICharacterGradeAbilityNormalSlot> gradeAbilityNormalSlots = [];
    private readonly List<UICharacterGradeAbilityNormalSlot> gradeAbilityAwakeningSlots = [];

    private void RefreshSkill()
    {
        // The skill's level depends on the grade, not on the hero's level; it is 0 if no grade
        // ability has been reached.
        var level = dataStore.GetCharacterReachedGradeAbility(heroData.Id, hero.grade)?.SkillLevel ?? 0;
        // The pattern takes the first open skill and ignores further ones. Without an open skill,
        // or without data at this level, the method ends before it touches the icon and the
        // labels.
        if (heroData.GetOpenSkillIds() is not [var skillId, ..] || dataStore.GetSkillDataAtLevel(skillId, level) is not { } skill) return;
        skillIcon.Sprite = CodeHelper.GetSprite("UI_SkillIcon", skill.IconName);
        skillNameText.Text = GetText(skill.NameKey);
        skillDescText.Text = UIHelper.AutoSetValuesSkillDesc(heroData, GetText(skill.DescKey), skill, dataStore);
    }

    private void RefreshStats()
    {
        if (statusSlots.Count == 0) CreateStatusSlots();
        // The last selected preset is part of the calculation, so the same hero can have other
        // values after a change of preset.
        var status = CodeHelper.GetOwnHeroStatus(selectedCharacterId, hero.level, hero.grade, ClientLocalDataStore.Instance.LastSelectedPresetId);
        var power = CodeHelper.GetCommaDigit(CodeHelper.GetBattlePower(status, heroData));
        battlePowerText.Text = string.Format(GetText("BattlePowerDesc"), power);
        var values = status.GetTotalStatusInfo();
        // Values are looked up by the slot's type, so the order of the slots needn't match the
        // order of the totals.
        foreach (var slot in statusSlots)
            if (values.TryGetValue(slot.statusType, out var value))
                slot.statusValueText.Text = slot.statusType.GetValueText(ChangeStatusType.Value, value);
    }

    /// <summary>
    /// Fixes the type, icon and name of each slot. They are the same for all heroes, so
    /// RefreshStats only has to write the values.
    /// </summary>
    private void CreateStatusSlots()
    {
        foreach (var type in CodeHelper.GetBaseStatusType())
        {
            if (UIHelper.CreateSlot(nameof(UICharacterStatSlot), statusSlots, statusGrid) is not { } slot) continue;
            slot.statusType = type;
            slot.statusIcon.Sprite = CodeHelper.GetSprite("UI_Common", type.GetIconName());
            slot.statusTypeText.Text = GetText(type.ToString());
        }
    }

    private void RefreshAbilities()
    {
        const string Template = nameof(UICharacterGradeAbilityNormalSlot);
        UIHelper.UpdateCharacterGradeAbility(
            Template, dataStore, selectedCharacterId, hero.grade, gradeAbilityNormalSlots, gradeAbilityGrid, isAwakening: false);
        UIHelper.UpdateCharacterGradeAbility(
            Template, dataStore, selectedCharacterId, hero.grade, gradeAbilityAwakeningSlots, gradeAbilityGrid, isAwakening: true);
        // Both kinds of ability share one grid but have a list each, so they have to be sorted
        // together. The combined list is temporary, and the two fields keep their own order.
        UIHelper.SortGradeAbilities([.. gradeAbilityNormalSlots, .. gradeAbilityAwakeningSlots]);

        var synergies = UIHelper.GetCharacterSynergyData(dataStore, selectedCharacterId);
        UIHelper.CreateSlot(nameof(UILobbySynergySlot), synergySlots, synergyGrid, 1, synergies.Count);
        // Hides the slots before the update, so that a third slot from the previous hero doesn't
        // stay visible for a hero with two synergies.
        foreach (var slot in synergySlots) slot.Object.IsActive = false;
        UIHelper.UpdateSynergySlot(synergies, synergySlots, isShowText: true, eventHandler);
    }
}
