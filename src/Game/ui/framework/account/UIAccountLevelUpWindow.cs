/*
 * Runs the level-up screen as a chain of delayed calls. OpenWindow restarts the chain and
 * schedules ShowTextEffect, which plays the title effect and calls PlayRewardSlotDiction; that
 * method reveals one slot and schedules itself again until no slot is left. Refresh fills the
 * slots and texts, and relies on directingIndex to know how far the chain has come.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Celebrates a new account level and reveals its rewards one after another.</summary>
public sealed class UIAccountLevelUpWindow : UICommonWindowBase
{
    /// <summary>Seconds between the appearance of two rewards.</summary>
    private const float Pause = 0.2f;

    public SceneObject sceneDropGrid = null!;
    public Label masteryPointText = null!;
    public Label prevLevelText = null!;
    public Label levelText = null!;

    /// <summary>Seconds between the opening of the window and the effect on the title.</summary>
    public float textEffectDelayTime;
    public string textEffectName = "";
    public SceneObject textEffectPivot = null!;
    public ScaleTween textTween = null!;

    private readonly List<UISceneDropSlot> sceneDropSlots = [];
    private VisualEffect? textEffect;
    /// <summary>
    /// The number of slots revealed so far, and so also the index of the next one: after two
    /// reveals it is 2.
    /// </summary>
    private int directingIndex;

    public override void OpenWindow()
    {
        // Reset this before the base class opens the window, because Refresh would otherwise
        // reveal the slots counted last time.
        directingIndex = 0;
        base.OpenWindow();
        textEffect ??= CreateVisualEffect(textEffectName, textEffectPivot, isPlay: false);
        if (textEffect != null) textEffect.Object.IsActive = false;
        textTween.Play();
        CallLater(nameof(ShowTextEffect), textEffectDelayTime);
    }

    public override void Refresh()
    {
        base.Refresh();
        var rewards = UIHelper.GetRewardInfoFromChangeHavingResult(commonDataStore, ChangeHavingReasonType.AccountLevelUpReward, 0);
        UIHelper.CreateSlot(nameof(UISceneDropSlot), sceneDropSlots, sceneDropGrid, 1, rewards.Count);
        foreach (var slot in sceneDropSlots) slot.onClickSlot = OnClick_DropSlot;
        UIHelper.SetSceneDropSlots(commonDataStore, sceneDropSlots, rewards);
        // Keep the revealed rewards visible, because the window is also refreshed when a tooltip above it closes.
        foreach (var slot in sceneDropSlots.Take(directingIndex)) slot.inner.IsActive = true;
        var (before, now) = (commonDataStore.GetPrevAccountLevel(), commonDataStore.GetAccountLevel());
        prevLevelText.Text = before.ToString();
        levelText.Text = now.ToString();
        // Each level gained counts as one point, so going from level 7 to 9 shows 2.
        masteryPointText.Text = string.Format(GetText("MasteryPointIncreaseDesc"), now - before);
    }

    public void OnClick_DropSlot(Vector3 position, RewardItemTooltipInfo info) => iUICommonEventHandler?.OnClick_SceneDropSlot(position, info);

    public void ShowTextEffect()
    {
        if (textEffect != null)
        {
            textEffect.Object.IsActive = true;
            textEffect.Play();
        }

        // The rewards appear even if the title effect couldn't be created.
        PlayRewardSlotDiction();
    }

    public void PlayRewardSlotDiction()
    {
        // This ends the chain. With three rewards, slots appear after 0, 0.2 and 0.4 seconds, and
        // the call at 0.6 does nothing.
        if (directingIndex >= sceneDropSlots.Count) return;
        var slot = sceneDropSlots[directingIndex++];
        slot.inner.IsActive = true;
        if (slot.Object.IsActive) slot.PlayEffect();
        CallLater(nameof(PlayRewardSlotDiction), Pause);
    }
}
