using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Presents the player's new rewards one after another.</summary>
public sealed class UIRewardInfoWindow : UILobbyWindowBase
{
    private const int MostRewards = 40;

    /// <summary>Seconds between the appearance of two rewards.</summary>
    private const float Pause = 0.2f;
    private const float SlotScale = 1.2f;
    private const int MostRowsInSight = 2;

    public Grid grid = null!;
    public Scroll scrollRect = null!;

    /// <summary>The frame, whose height depends on the number of rows.</summary>
    public RectNode frame = null!;

    /// <summary>The reason for the rewards if it isn't obvious, otherwise empty. Cleared when the window closes.</summary>
    public Label reasonText = null!;

    /// <summary>The hint to continue, shown once all rewards are revealed.</summary>
    public SceneObject goOnText = null!;
    public SceneObject effectPivot = null!;
    public string effectName = "";

    /// <summary>The reason why the player received rewards. Only rewards that were given for this reason are shown.</summary>
    [SetByCode]
    public ChangeHavingReasonType reasonType = ChangeHavingReasonType.Normal;

    /// <summary>The <see cref="AttendanceType"/> for the attendance rewards of an event, otherwise 0. Reset when the window closes.</summary>
    [SetByCode]
    public int reasonId;

    private readonly List<UIRewardInfoSlot> slots = [];
    private VisualEffect? visualEffect;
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
        PlayEffect(ref visualEffect, effectName, effectPivot);
    }

    public override void Refresh()
    {
        base.Refresh();
        if (isShowEffect) return;
        var rewards = UIHelper.GetRewardInfoFromChangeHavingResult(dataStore, reasonType, reasonId).Take(MostRewards).ToList();
        rewardCount = rewards.Count;
        UIHelper.CreateSlot(nameof(UIRewardInfoSlot), slots, grid.Object, SlotScale, rewardCount);
        UIHelper.ShowSlots(slots, rewards, (slot, reward) =>
        {
            slot.SetSlot(reward, eventHandler);
            slot.ShowCard(UIHelper.GetRewardName(reward, dataStore));
            slot.inner.IsActive = false;
        });
        frame.Size = new(frame.Size.X, Math.Clamp(RowCount, 1, MostRowsInSight) * (grid.Cell.Y + grid.Gap.Y));
        (directingIndex, isShowEffect) = (0, true);
        scrollRect.Enabled = goOnText.IsActive = false;
        PlayDirecting();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        reasonId = 0;
        reasonText.Text = "";
    }

    /// <summary>Treats the back key like a tap, so that the player can't leave before all rewards are revealed.</summary>
    public override void OnBackKey() => OnClick_GoOn();

    /// <summary>Reveals all remaining rewards at once. If all are revealed already, closes the window.</summary>
    public void OnClick_GoOn()
    {
        if (goOnText.IsActive)
        {
            BackWindow();
            return;
        }

        // Ignore presses for a moment, so that quick taps don't close the window right after they have revealed the rewards.
        World.Service<CanvasInput>().Rest();
        CancelAllCalls();
        foreach (var slot in slots) slot.inner.IsActive = true;
        directingIndex = rewardCount;
        PlayDirecting();
    }

    private int RowCount => (rewardCount + grid.Columns - 1) / grid.Columns;

    private void PlayDirecting()
    {
        if (directingIndex >= rewardCount)
        {
            scrollRect.Enabled = goOnText.IsActive = true;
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
