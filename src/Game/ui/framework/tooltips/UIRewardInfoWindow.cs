using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows what the player has got, one reward after the other.</summary>
public sealed class UIRewardInfoWindow : UILobbyWindowBase
{
    private const int MostRewards = 40;

    /// <summary>Seconds between two rewards.</summary>
    private const float Pause = 0.2f;

    public Grid grid = null!;
    public Scroll scrollRect = null!;

    /// <summary>Which change of the player's goods is shown.</summary>
    [SetByCode]
    public ChangeHavingReasonType reasonType = ChangeHavingReasonType.Normal;

    /// <summary>Of that kind; forgotten when the window closes.</summary>
    [SetByCode]
    public int reasonId;

    private readonly List<UIRewardInfoSlot> slots = [];
    private int directingIndex;
    private int rewardCount;
    private bool isShowEffect;

    public override void OpenWindow()
    {
        CancelAllCalls();
        isShowEffect = false;
        scrollRect.Enabled = true;
        scrollRect.Position = System.Numerics.Vector2.One;
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        if (isShowEffect) return;
        var rewards = UIHelper.GetRewardInfoFromChangeHavingResult(dataStore, reasonType, reasonId).Take(MostRewards).ToList();
        rewardCount = rewards.Count;
        UIHelper.CreateSlot(nameof(UIRewardInfoSlot), slots, grid.Object, 0.8f, rewardCount);
        UIHelper.ShowSlots(slots, rewards, (slot, reward) =>
        {
            slot.SetSlot(reward, eventHandler);
            slot.inner.IsActive = false;
        });
        PlaceInMiddle();
        (directingIndex, isShowEffect) = (0, true);
        scrollRect.Enabled = false;
        PlayDirecting();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        reasonId = 0;
    }

    private void PlaceInMiddle()
    {
        var rows = (rewardCount + grid.Columns - 1) / grid.Columns;
        grid.Padding = new(0, Math.Max(0, (scrollRect.ViewSize.Y - rows * grid.Cell.Y) / 2), 0, 0);
    }

    private void PlayDirecting()
    {
        if (directingIndex >= rewardCount)
        {
            scrollRect.Enabled = true;
            eventHandler.OnEnd_RewardWindowDirection();
            return;
        }

        slots[directingIndex].inner.IsActive = true;
        slots[directingIndex].PlayEffect();
        ScrollToRow();
        directingIndex++;
        CallLater(nameof(PlayDirecting), Pause);
    }

    private void ScrollToRow()
    {
        var rows = rewardCount / grid.Columns;
        if (rows == 0) return;
        var left = rows - directingIndex / grid.Columns;
        scrollRect.Position = new(left == 1 ? 0 : left / (float)rows);
    }
}
