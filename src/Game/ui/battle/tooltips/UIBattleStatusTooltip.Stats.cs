/*
 * Shows a unit's HP and MP bars and a slot for each other base stat. ShowStats reads the totals
 * once, fills both bars, and hands each slot its total and its base value, from which the slot
 * works out the change. The slots are created on the first call and reused for later units,
 * because the list of stats doesn't depend on the unit.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

public sealed partial class UIBattleStatusTooltip
{
    public Image hpBarImg = null!;
    public Image mpBarImg = null!;
    public Label hpText = null!;
    public Label mpText = null!;
    public SceneObject slotGrid = null!;

    private readonly List<UIBattleStatusSlot> statusSlots = [];

    private void ShowStats(BattlePlayer player)
    {
        var totals = player.GetTotalStatusInfoUI();
        // A stat that is missing from the totals counts as 0.
        float Total(CharacterStatusType type) => totals.GetValueOrDefault(type);
        ShowBar(hpBarImg, hpText, Total(CharacterStatusType.HP), Total(CharacterStatusType.MaxHp));
        ShowBar(mpBarImg, mpText, Total(CharacterStatusType.MP), Total(CharacterStatusType.MaxMp));
        CreateStatusSlots();
        foreach (var slot in statusSlots)
            slot.Show(Total(slot.statusType), player.LobbyBaseStatusData.GetActualStatusValue(slot.statusType));
    }

    private static void ShowBar(Image bar, Label text, float value, float most)
    {
        // With a maximum of 0, the bar's parent is hidden, and the check below avoids a division
        // by zero.
        bar.Object.Parent!.IsActive = most > 0;
        bar.FillAmount = most > 0 ? value / most : 0;
        text.Text = $"{(int)value}/{(int)most}";
    }

    private void CreateStatusSlots()
    {
        if (statusSlots.Count > 0) return;
        foreach (var type in CodeHelper.GetBaseStatusType())
        {
            // The bars already show both maximums.
            if (type is CharacterStatusType.MaxHp or CharacterStatusType.MaxMp) continue;
            if (UIHelper.CreateSlot(nameof(UIBattleStatusSlot), statusSlots, slotGrid) is not { } slot) return;
            slot.statusType = type;
            slot.statusIcon.Sprite = CodeHelper.GetSprite("UI_Common", type.GetIconName());
        }
    }
}
