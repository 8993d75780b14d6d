/*
 * Fills lists of hero-related slots from the data tables: grade abilities, skills, synergies and
 * worn accessories. The methods for abilities and skills create missing slots and reuse the
 * existing ones, while those for synergies and accessories fill only the slots they are given.
 * GetCharacterSynergyData returns rows in the form that UpdateSynergySlot takes.
 * SortGradeAbilities reads the grades that UpdateCharacterGradeAbility writes, so it has to run
 * after it.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.UI;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

/// <summary>Helper methods for the abilities, skills, synergies and accessories of heroes.</summary>
public static partial class UIHelper
{
    public static void UpdateCharacterGradeAbility(string prefabName, IUICommonDataStore dataStore, int characterId, int characterGrade,
        List<UICharacterGradeAbilityNormalSlot> slots, SceneObject grid, bool isAwakening)
    {
        // The last condition compares the row's flag with isAwakening, so a call gets either the
        // awakening abilities or the others, never a mix.
        var rows = dataStore.GetCharacterGradeAbility().FindAll(row =>
            row.CharacterId == characterId && row.Grade > 0 && row.IsAwakening == 1 == isAwakening);
        CreateGradeAbilityNormalSlot(prefabName, rows.Count, slots, grid);
        // Zip pairs slots and rows by index and stops at the shorter list, so a slot that couldn't
        // be created causes no exception here.
        foreach (var (slot, row) in slots.Zip(rows))
        {
            slot.grade = row.Grade;
            slot.gradeText.Text = string.Format(GetText("NumberGrade"), row.Grade);
            slot.descText.Text = AutoSetValuesGradeSkillDesc(GetText(row.DescTextKey), row, dataStore);
            // For a hero of grade 3, the ability of grade 3 is open and that of grade 4 is locked.
            slot.openImage.Object.IsActive = characterGrade >= row.Grade;
            slot.lockImage.Object.IsActive = characterGrade < row.Grade;
        }
    }

    /// <summary>Sorts the abilities by the grade at which the hero gains them.</summary>
    public static void SortGradeAbilities(IEnumerable<UICharacterGradeAbilityNormalSlot> slots)
    {
        // Only the order on screen changes, not the order of the list. The sort is stable, so
        // abilities of the same grade keep their relative order.
        foreach (var (i, slot) in slots.OrderBy(static slot => slot.grade).Index()) slot.Object.SiblingIndex = i;
    }

    public static void CreateGradeAbilityNormalSlot(
        string prefabName, int needCount, List<UICharacterGradeAbilityNormalSlot> slots, SceneObject grid) =>
        CreateSlot(prefabName, slots, grid, 1, needCount);

    /// <param name="onClickSkillIcon">Called when a skill icon is tapped. Arguments: the skill id, and the slot's world position.</param>
    public static void SetLobbySkillSlots(
        List<int> skillIds, List<UISkillInfoSlot> slots, SceneObject grid, IUICommonDataStore dataStore, Action<int, Vector3> onClickSkillIcon)
    {
        CreateSlot(nameof(UISkillInfoSlot), slots, grid, 0.8f, skillIds.Count);
        ShowSlots(slots, skillIds, (slot, skillId) =>
        {
            // Assigned only while it is empty, so a reused slot keeps its first handler. The skill
            // id and the icon are replaced on each call.
            slot.onClickIcon ??= onClickSkillIcon;
            slot.skillId = skillId;
            slot.skillIcon.Sprite = CodeHelper.GetSprite("UI_SkillIcon", dataStore.GetSkillData(skillId)?.IconName ?? "");
        });
    }

    /// <summary>Returns the hero's synergies, each as the table row of its highest tier.</summary>
    public static List<ClientBattleSynergy> GetCharacterSynergyData(IUICommonDataStore dataStore, int characterId)
    {
        if (dataStore.GetCharacterData(characterId) is not { } hero) return [];
        // GroupBy keeps the table's order, so Last is the highest tier only if the table lists the
        // tiers of a synergy in ascending order. Rows that need 2, 4 and 6 heroes, in that order,
        // leave the row for 6.
        return
        [
            .. dataStore.GetBattleSynergyData()
                .Where(row => hero.SynergyList.Contains(row.GetSynergyType()))
                .GroupBy(row => row.GetSynergyType())
                .Select(tiers => tiers.Last())
                .OrderBy(row => row.GetSynergyType()),
        ];
    }

    /// <summary>
    /// Shows a slot for each row but neither creates missing slots nor hides surplus ones. A caller
    /// that reuses a list has to do both first, as ShowSynergyBuffs does.
    /// </summary>
    public static void UpdateSynergySlot(
        List<ClientBattleSynergy> synergyData, List<UILobbySynergySlot> slots, bool isShowText, IUILobbyEventHandler? eventHandler)
    {
        foreach (var (slot, row) in slots.Zip(synergyData))
        {
            slot.Object.IsActive = true;
            slot.icon.Sprite = CodeHelper.GetSprite("UI_Synergy", row.ResourceIcon);
            slot.nameText.Text = GetText(row.NameKey);
            slot.textObj.IsActive = isShowText;
            // The position is read at the time of the tap, so it is right even if the slot has
            // moved since. With a null eventHandler, the slot keeps the handler it had.
            if (eventHandler != null)
                slot.onClickIcon = () => eventHandler.OnClick_SynergyIcon(row.GetSynergyType(), slot.Object.Position, [AtTier(row)]);
        }
    }

    public static void SetAccessoryEquipSlots(List<UIAccessoryEquipSlot> slots, IUICommonDataStore dataStore, int characterId)
    {
        // The accessoryType of each slot decides which accessory it shows, so it must be set
        // before the call. An empty slot shows the outline of its type instead of the icon and the
        // background.
        foreach (var slot in slots)
        {
            var worn = dataStore.GetCharacterAccessoryData(characterId, slot.accessoryType);
            slot.icon.Object.IsActive = slot.bgImg.Object.IsActive = worn != null;
            slot.shapeImg.Object.IsActive = worn == null;
            if (worn == null)
            {
                slot.shapeImg.Sprite = CodeHelper.GetSprite("UI_Accessory", slot.accessoryType.GetShapeIconName());
                continue;
            }

            slot.icon.Sprite = CodeHelper.GetSprite(worn.AtlasName, worn.IconName);
            slot.bgImg.Sprite = CodeHelper.GetSprite(worn.AtlasName, worn.EGrade.GetBgIconName());
        }
    }

    /// <summary>
    /// Builds a synergy for the tap handler as if exactly the required number of heroes were
    /// present. A row with a NeedCount of 4 gives 4 both as ActivatedCount and as the count.
    /// </summary>
    private static BattleSynergy AtTier(ClientBattleSynergy row)
    {
        var synergy = new BattleSynergy { type = row.GetSynergyType(), ActivatedCount = row.NeedCount };
        synergy.SetCount(row.NeedCount);
        return synergy;
    }
}
