using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Introduces both players before a duel.</summary>
public sealed class UIPvPBattleVSWindow : UIBattleWindowBase
{
    /// <summary>How long the players are shown, in seconds of game time.</summary>
    private const float TimeToLook = 3;

    public UIPvPBattleVSSlot mySlot = null!;
    public UIPvPBattleVSSlot opponentSlot = null!;

    public override void Refresh()
    {
        base.Refresh();
        var account = commonDataStore.GetAccount();
        var myScore = commonDataStore.GetPvPStatus(ClientLocalDataStore.Instance.SelectedPvPType)?.score ?? 0;
        Show(mySlot, account.nickName, account.profilePortraitId, myScore);
        if (commonDataStore.GetPvPOpponent() is { } other) Show(opponentSlot, other.nickName, other.profilePortraitId, other.score);
        CancelCalls(nameof(StartBattle));
        CallLater(nameof(StartBattle), TimeToLook);
    }

    /// <summary>Ignores the back key, because the window closes by itself when the duel begins.</summary>
    public override void OnBackKey() { }

    public void StartBattle() => iuiBattleEventHandler.OnStartPvP_Battle();

    private void Show(UIPvPBattleVSSlot slot, string nickname, int portraitId, int score)
    {
        slot.nicknameText.Text = nickname;
        slot.scoreText.Text = CodeHelper.GetCommaDigit(score);
        var tier = commonDataStore.GetPvPWeekendRewardScore(score, ClientLocalDataStore.Instance.SelectedPvPType);
        slot.tierImage.Sprite = CodeHelper.GetSprite("UI_Common", tier?.TierIconName ?? "");
        UIHelper.SetPortrait(slot.portraitImage, portraitId, commonDataStore);
    }
}
