using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the result of a duel, with the new score and tier.</summary>
public sealed class UIBattlePvPResultWindow : UIBattleWindowBase
{
    public Label scoreText = null!;
    public Image tierImage = null!;
    public Image nextTierImage = null!;
    public Label tierText = null!;
    public SceneObject victoryObj = null!;
    public SceneObject loseObj = null!;

    /// <summary>The note that is shown if the game was closed before the duel ended, which counts as a defeat.</summary>
    public SceneObject cutShortObj = null!;

    /// <summary>Whether the game was closed before the duel ended, which counts as a defeat. Set this before the window opens.</summary>
    [SetByCode]
    public bool isCutShort;

    /// <summary>Seconds between the opening of the window and the effect on the title.</summary>
    public float textEffectDelayTime;
    public string victoryTextEffectName = "";
    public string loseTextEffectName = "";
    public SceneObject textEffectPivot = null!;
    public Image tierProgressImg = null!;
    public Label tierProgressText = null!;
    public SceneObject middleObj = null!;
    public SceneObject rewardsTitle = null!;
    public Grid rewardGrid = null!;
    public UIResultSquad squad = null!;

    private readonly List<UISceneDropSlot> rewardSlots = [];
    private VisualEffect? victoryTextEffect;
    private VisualEffect? loseTextEffect;

    public override void OpenWindow()
    {
        base.OpenWindow();
        victoryTextEffect ??= CreateVisualEffect(victoryTextEffectName, textEffectPivot, isPlay: false);
        loseTextEffect ??= CreateVisualEffect(loseTextEffectName, textEffectPivot, isPlay: false);
        CallLater(nameof(ShowTextEffect), textEffectDelayTime);
        squad.Show(battleDataStore.GetGroundHeroes(), hasWon: commonDataStore.GetPvPResult().pvpResult switch
        {
            PvPResult.Win => true,
            PvPResult.Lose => false,
            _ => null,
        });
        victoryTextEffect?.Stop();
        loseTextEffect?.Stop();
        middleObj.IsActive = false;
    }

    public override void Refresh()
    {
        base.Refresh();
        var result = commonDataStore.GetPvPResult();
        cutShortObj.IsActive = isCutShort;
        loseObj.IsActive = result.pvpResult == PvPResult.Lose;
        victoryObj.IsActive = result.pvpResult == PvPResult.Win;
        var type = ClientLocalDataStore.Instance.SelectedPvPType;
        var score = commonDataStore.GetPvPStatus(type)?.score ?? 0;
        var change = result.changedScore > 0 ? $"<#87FF77>(+{result.changedScore})" : $"<#FF9177>({result.changedScore})";
        scoreText.Text = $"{CodeHelper.GetCommaDigit(score)} {change}";
        if (commonDataStore.GetPvPWeekendRewardScore(score, type) is { } tier) ShowTier(type, tier, score);
        ShowRewards();
    }

    public void ShowTextEffect()
    {
        middleObj.IsActive = true;
        switch (commonDataStore.GetPvPResult().pvpResult)
        {
            case PvPResult.Win: victoryTextEffect?.Play(); break;
            case PvPResult.Lose: loseTextEffect?.Play(); break;
        }
    }

    /// <summary>Ignores the back key, because closing the window wouldn't leave the finished battle.</summary>
    public override void OnBackKey() { }

    /// <summary>Called when the player clicks anywhere except on another button. Leaves the battle if the result is already visible.</summary>
    public void OnClick_GoOn()
    {
        if (middleObj.IsActive) OnClick_Return();
    }

    public void OnClick_Return() => iuiBattleEventHandler.OnClick_BattleReturn(false);

    private void ShowRewards()
    {
        var rewards = UIHelper.GetRewardInfoFromChangeHavingResult(commonDataStore, ChangeHavingReasonType.Normal, 0);
        UIHelper.CreateSlot(nameof(UISceneDropSlot), rewardSlots, rewardGrid.Object, 1, rewards.Count);
        UIHelper.SetSceneDropSlots(commonDataStore, rewardSlots, rewards);
        rewardsTitle.IsActive = rewards.Count > 0;
        foreach (var slot in rewardSlots)
        {
            slot.inner.IsActive = true;
            slot.onClickSlot = iuiBattleEventHandler.OnClick_SceneDropSlot;
        }
    }

    private void ShowTier(PvPType type, ClientPvpWeekendReward tier, int score)
    {
        tierImage.Sprite = CodeHelper.GetSprite("UI_Common", tier.TierIconName);
        tierText.Text = GetText(tier.TierNameKey);
        UIHelper.SetPvPNextTierInfo(type, commonDataStore, tier, tierProgressImg, nextTierImage, tierProgressText, score);
    }
}
