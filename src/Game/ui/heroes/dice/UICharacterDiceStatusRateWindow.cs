using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Lists all dice lines (random stat bonuses) that a roll can give, with their chances. The rarest lines come first.</summary>
public sealed class UICharacterDiceStatusRateWindow : UILobbyWindowBase
{
    /// <summary>The table value for a chance of 1 %. The table contains thousandths of a percent.</summary>
    private const float RateOfOnePercent = 1000;

    public SceneObject grid = null!;

    private readonly List<UICharacterDiceStatusRateSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var rows = dataStore.GetCharacterDiceStatusData().OrderBy(row => row.Rate).ToList();
        UIHelper.CreateSlot(nameof(UICharacterDiceStatusRateSlot), slots, grid, 1, rows.Count);
        UIHelper.ShowSlots(slots, rows, (slot, row) =>
        {
            slot.rateText.Text = $"{row.Rate / RateOfOnePercent:0.00#}%";
            slot.gradeImage.Sprite = DiceTexts.IconOf(row.EGrade);
            slot.gradeText.Text = GetText(row.EGrade.ToString());
            slot.statusText.Text = DiceTexts.StatusOf(row);
        });
    }
}
