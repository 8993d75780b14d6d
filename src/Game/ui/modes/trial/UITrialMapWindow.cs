/*
 * Lays out the stages in a single row and marks each as cleared, next or locked. Refresh compares
 * a stage's position in the list with the number of cleared stages, so the data must be in playing
 * order. OpenWindow also scrolls towards the player's progress, which a mere refresh leaves alone.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the stages of the trial, which are cleared in order.</summary>
public sealed class UITrialMapWindow : UILobbyWindowBase
{
    public Grid nodeGrid = null!;
    public Scroll scroll = null!;
    public Label seasonText = null!;

    private readonly List<UITrialMapNodeSlot> mapNodeSlots = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        // The last index is the divisor: with 11 stages and 5 cleared, the position is 5 / 10 =
        // 0.5. Max avoids a division by zero for a single stage, and Min caps 11 / 10 when all are
        // cleared.
        var stages = Math.Max(1, dataStore.GetTrialDungeonData().Count - 1);
        scroll.HorizontalPosition = Math.Min(1, dataStore.GetTrialDungeon().clearedStageId / (float)stages);
    }

    public override void ReloadData() => eventHandler.OnClick_BattleModeBtn(BattleMode.Trial);

    public override void Refresh()
    {
        base.Refresh();
        var stages = dataStore.GetTrialDungeonData();
        var cleared = dataStore.GetTrialDungeon().clearedStageId;
        nodeGrid.Columns = stages.Count;
        UIHelper.CreateSlot(nameof(UITrialMapNodeSlot), mapNodeSlots, nodeGrid.Object, 1, stages.Count);
        for (var i = 0; i < stages.Count; i++) ShowStage(mapNodeSlots[i], stages[i].Id, i, cleared);
        seasonText.Text = string.Format(GetText("TrialSeasonDesc"), dataStore.GetGameConfigInt("TrialSeason"));
    }

    /// <summary>
    /// The index starts at 0, so with 3 stages cleared, indexes 0 to 2 are cleared, 3 is next and 4
    /// upwards are locked.
    /// </summary>
    private void ShowStage(UITrialMapNodeSlot slot, int id, int index, int cleared)
    {
        slot.id = id;
        // The id is padded to two digits, so 7 gives trial_07.
        slot.image.Sprite = CodeHelper.GetSprite("UI_Trial", $"trial_{id:00}");
        slot.onClickNode = eventHandler.OnClick_TrialNode;
        slot.lockBtn.IsActive = index > cleared;
        slot.clearImage.IsActive = index < cleared;
        slot.nameText.Text = string.Format(GetText("ZoneNumberDesc"), index + 1);
        slot.nextImage.IsActive = index == cleared;
        SetRefusal(slot.button, index == cleared ? "" : index > cleared ? "ClearPrevAlchemistAreaDesc" : "AlreadyClearAlchemistAreaDesc");
    }
}
