using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>The base class of windows that show the result of a run. They reveal the rewards one by one, and then the buttons.</summary>
public abstract class UIBattleClearResultBaseWindow : UIBattleWindowBase
{
    /// <summary>Seconds of game time between the appearance of two rewards.</summary>
    private const float Pause = 0.2f;

    /// <summary>The height of the panel without its rows of rewards: the heading and the margins.</summary>
    private const float HeadHeight = 94;

    /// <summary>The height of the panel when it shows only a short text.</summary>
    private const float EmptyHeight = 170;

    /// <summary>The maximum height of the panel. At this height, the panel fills the space between the title and the buttons.</summary>
    private const float MostHeight = 480;

    public Grid sceneDropGrid = null!;

    /// <summary>The panel with the rewards. Its height depends on the number of rewards.</summary>
    public RectNode panel = null!;

    /// <summary>The heading above the rewards, and the text that is shown instead if there are none.</summary>
    public SceneObject rewardsTitle = null!, noReward = null!;
    public Button returnBtn = null!;

    /// <summary>The invisible button behind all other buttons, so that the player can click anywhere to continue.</summary>
    public Button goOnBtn = null!;
    public SceneObject middleObj = null!;
    public UIResultSquad squad = null!;

    /// <summary>Whether the squad cheers. True unless the window shows a defeat.</summary>
    protected virtual bool HasWon => true;

    /// <summary>Seconds between the opening of the window and the effect on the title.</summary>
    public float textEffectDelayTime;
    public string textEffectName = "";
    public SceneObject textEffectPivot = null!;

    private readonly List<UISceneDropSlot> sceneDropSlots = [];
    private VisualEffect? textEffect;
    private int directingIndex;

    /// <summary>Whether the window has been filled. Later refreshes must not change the rewards that are already revealed.</summary>
    private bool isPlayedDirection;

    /// <summary>Whether the window has been filled and its animation has started.</summary>
    protected bool IsShowEffect { get; private set; }

    protected override void OnCreate() => goOnBtn.OnClick.Add(GoOn);

    public override void OpenWindow()
    {
        IsShowEffect = false;
        base.OpenWindow();
        textEffect ??= CreateVisualEffect(textEffectName, textEffectPivot, isPlay: false);
        IsShowEffect = true;
        CallLater(nameof(ShowTextEffect), textEffectDelayTime);
        if (textEffect != null) textEffect.Object.IsActive = false;
        returnBtn.Object.IsActive = middleObj.IsActive = false;
        squad.Show(battleDataStore.GetGroundHeroes(), HasWon);
        isPlayedDirection = true;
    }

    public override void Refresh()
    {
        base.Refresh();
        if (isPlayedDirection) return;
        var rewards = UIHelper.GetRewardInfoFromChangeHavingResult(commonDataStore, ChangeHavingReasonType.Normal, 0);
        UIHelper.CreateSlot(nameof(UISceneDropSlot), sceneDropSlots, sceneDropGrid.Object, 1, rewards.Count);
        FitPanel(rewards.Count);
        UIHelper.SetSceneDropSlots(commonDataStore, sceneDropSlots, rewards);
        foreach (var (slot, reward) in sceneDropSlots.Zip(rewards))
        {
            slot.onClickSlot = OnClick_SceneDropSlot;
            slot.isEventRewardObj.IsActive = IsOfEvent(reward);
        }

        noReward.IsActive = rewards.Count == 0;
        rewardsTitle.IsActive = rewards.Count > 0;
    }

    /// <summary>Ignores the back key, because closing the window wouldn't leave the finished battle.</summary>
    public override void OnBackKey() { }

    public void OnClick_Return() => iuiBattleEventHandler.OnClick_BattleReturn(false);

    /// <summary>
    /// Called when the player clicks outside the buttons. Reveals all rewards, or leaves the battle if no other button can be used.
    /// </summary>
    private void GoOn()
    {
        if (!middleObj.IsActive) return;
        if (!returnBtn.Object.IsActive) RevealAll();
        else if (!HasOtherButtons) OnClick_Return();
    }

    /// <summary>Whether any button besides the return button can be used.</summary>
    private bool HasOtherButtons => returnBtn.Object.Parent!.Children.Any(way => way.IsActive && way != returnBtn.Object
        && way.GetComponent<Button>() is { IsInteractable: true });

    public void ShowTextEffect()
    {
        if (textEffect != null)
        {
            textEffect.Object.IsActive = true;
            textEffect.Play();
        }

        middleObj.IsActive = true;
        PlayRewardSlotDiction();
    }

    public void PlayRewardSlotDiction()
    {
        if (directingIndex < sceneDropSlots.Count)
        {
            var slot = sceneDropSlots[directingIndex++];
            slot.inner.IsActive = true;
            slot.PlayEffect();
        }

        // Don't pause after the last reward.
        if (directingIndex < sceneDropSlots.Count)
        {
            CallLater(nameof(PlayRewardSlotDiction), Pause);
            return;
        }

        returnBtn.Object.IsActive = true;
        iuiBattleEventHandler.OnEnd_ClearResultDirection();
        EndClearedRewardSlotDiction();
        returnBtn.SetGold(!HasOtherButtons);
        // Ignore accidental taps on buttons that start another battle, because the player may still be tapping to skip the rewards or a message.
        foreach (var way in returnBtn.Object.Parent!.Children)
            if (!IsFree(way)) World.Service<CanvasInput>().AwaitPause(way);
    }

    /// <summary>Whether the button needs no protection from accidental taps, because it doesn't start another battle.</summary>
    /// <param name="way">The button's object.</param>
    protected virtual bool IsFree(SceneObject way) => way == returnBtn.Object;

    /// <summary>Called when all rewards are visible.</summary>
    protected virtual void EndClearedRewardSlotDiction() { }

    private void RevealAll()
    {
        CancelCalls(nameof(PlayRewardSlotDiction));
        foreach (var slot in sceneDropSlots) slot.inner.IsActive = true;
        directingIndex = sceneDropSlots.Count;
        PlayRewardSlotDiction();
    }

    private void FitPanel(int rewards)
    {
        var rows = (rewards + sceneDropGrid.Columns - 1) / sceneDropGrid.Columns;
        panel.Height = rows == 0 ? EmptyHeight : Math.Min(HeadHeight + rows * (sceneDropGrid.Cell.Y + sceneDropGrid.Gap.Y), MostHeight);
    }

    private void OnClick_SceneDropSlot(Vector3 position, RewardItemTooltipInfo info) => iuiBattleEventHandler.OnClick_SceneDropSlot(position, info);

    private bool IsOfEvent(UIRewardInfo reward) => reward.rewardType == RewardType.Item
        && commonDataStore.GetSceneDrop(battleDataStore.GetBattleSceneId())
            .Find(drop => drop.GetRewardType() == RewardType.Item && drop.DropId == reward.rewardId) is { EventId: not 0 };
}
