/*
 * Lists the rewards of the box given by randomBoxType and boxId, one slot per reward row. Refresh
 * reads and sorts the rows each time, so both fields must be set before it runs.
 */
using System.Globalization;
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the chance of each grade in a box of runes or accessories, the rarest first.</summary>
public sealed class UIRuneRandomBoxRateWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;

    [SetByCode]
    public int boxId;

    [SetByCode]
    public RandomBoxType randomBoxType;

    private readonly List<UIRuneRandomBoxRateSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var rows = dataStore.GetRandomBoxReward(randomBoxType, boxId).OrderBy(row => row.Rate).ToList();
        UIHelper.CreateSlot(nameof(UIRuneRandomBoxRateSlot), slots, grid, 1, rows.Count);
        UIHelper.ShowSlots(slots, rows, (slot, row) =>
        {
            slot.gradeText.Text = randomBoxType == RandomBoxType.Accessory ? row.EAccessoryGrade.GetDropTextName() : row.ERuneGrade.GetDropTextName();
            // The table holds hundredths of a percent: 1250 is shown as 12.5%. The invariant
            // culture keeps the decimal point the same in every system language.
            slot.rateText.Text = string.Create(CultureInfo.InvariantCulture, $"{row.Rate / 100f:f1}%");
        });
    }
}
