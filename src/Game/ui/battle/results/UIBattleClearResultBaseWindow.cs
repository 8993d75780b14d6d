using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>
/// The end of a run: what it brought appears one after the other, then the ways on. A battle opens one such window, once;
/// the windows that lie above it for a while do not start it over.
/// </summary>
public abstract class UIBattleClearResultBaseWindow : UIBattleWindowBase
{
    /// <summary>Seconds of game time between two rewards.</summary>
    private const float Pause = 0.2f;

    /// <summary>Of the panel, for its heading and the names of the last row.</summary>
    private const float HeadHeight = 94;

    /// <summary>Of the panel when it has only a few words to say.</summary>
    private const float EmptyHeight = 170;

    /// <summary>The room between the title and the buttons.</summary>
    private const float MostHeight = 480;

    public Grid sceneDropGrid = null!;

    /// <summary>As high as the rewards need.</summary>
    public RectNode panel = null!;

    /// <summary>The heading over the rewards, and what stands there instead when there are none.</summary>
    public SceneObject rewardsTitle = null!, noReward = null!;
    public Button returnBtn = null!;

    /// <summary>All of the screen, behind the buttons.</summary>
    public Button goOnBtn = null!;
    public SceneObject middleObj = null!;

    /// <summary>Seconds from the opening.</summary>
    public float textEffectDelayTime;
    public string textEffectName = "";
    public SceneObject textEffectPivot = null!;

    private readonly List<UISceneDropSlot> sceneDropSlots = [];
    private VisualEffect? textEffect;
    private int directingIndex;
    private bool isPlayedDirection;

    /// <summary>The window has been filled, and is being played.</summary>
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

    /// <summary>Its buttons are the only ways out of a battle that is over.</summary>
    public override void OnBackKey() { }

    public void OnClick_Return() => iuiBattleEventHandler.OnClick_BattleReturn(false);

    /// <summary>A touch anywhere. Whoever cannot wait sees everything at once; where there is only one way on, it leads there.</summary>
    private void GoOn()
    {
        if (!middleObj.IsActive) return;
        if (!returnBtn.Object.IsActive) RevealAll();
        else if (!LeadsOn) OnClick_Return();
    }

    /// <summary>There is something else to do than to go back.</summary>
    private bool LeadsOn => returnBtn.Object.Parent!.Children.Any(way => way.IsActive && way != returnBtn.Object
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

        // The last one leads on at once.
        if (directingIndex < sceneDropSlots.Count)
        {
            CallLater(nameof(PlayRewardSlotDiction), Pause);
            return;
        }

        returnBtn.Object.IsActive = true;
        iuiBattleEventHandler.OnEnd_ClearResultDirection();
        EndClearedRewardSlotDiction();
        returnBtn.SetGold(!LeadsOn);
        // Whoever taps through the story, the rewards and a new level would pay for the same battle again.
        foreach (var way in returnBtn.Object.Parent!.Children)
            if (!IsFree(way)) World.Service<CanvasInput>().AwaitPause(way);
    }

    /// <summary>The way on costs nothing.</summary>
    protected virtual bool IsFree(SceneObject way) => way == returnBtn.Object;

    /// <summary>All rewards are shown.</summary>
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
