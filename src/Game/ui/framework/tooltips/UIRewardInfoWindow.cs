using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Celebrates what the player has got, one present after the other.</summary>
public sealed class UIRewardInfoWindow : UILobbyWindowBase
{
    private const int MostRewards = 40;

    /// <summary>Seconds between two rewards.</summary>
    private const float Pause = 0.2f;
    private const float SlotScale = 1.2f;
    private const int MostRowsInSight = 2;

    public Grid grid = null!;
    public Scroll scrollRect = null!;

    /// <summary>As high as the rewards need.</summary>
    public RectNode frame = null!;

    /// <summary>What they are for, where nobody would guess it; forgotten when the window closes.</summary>
    public Label reasonText = null!;

    /// <summary>Shown once there is nothing more to come.</summary>
    public SceneObject goOnText = null!;
    public SceneObject effectPivot = null!;
    public string effectName = "";

    /// <summary>Which change of the player's goods is shown.</summary>
    [SetByCode]
    public ChangeHavingReasonType reasonType = ChangeHavingReasonType.Normal;

    /// <summary>Of that kind; forgotten when the window closes.</summary>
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

    /// <summary>Nobody leaves without having seen what came.</summary>
    public override void OnBackKey() => OnClick_GoOn();

    /// <summary>The first tap shows everything at once, for players who do not want to wait.</summary>
    public void OnClick_GoOn()
    {
        if (goOnText.IsActive)
        {
            BackWindow();
            return;
        }

        // Taps in a hurry must not close what they have only just brought.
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
