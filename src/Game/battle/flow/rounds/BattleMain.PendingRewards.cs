using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Stores the gold and rewards of a round until the player receives them.</summary>
public sealed partial class BattleMain
{
    /// <summary>Saves the result of the round immediately, so that the player can't undo a lost round by ending the program.</summary>
    private void KeepResult(RoundResult result)
    {
        (battleData.PendingRewards.roundResult, battleData.PendingRewards.droppedItemId) = (result, dropItems.FirstOrDefault()?.Id ?? 0);
        SaveBattleDataLocal();
        Device.WriteAtOnce();
    }

    /// <summary>Awards the gold for the last fight and prepares the next one. Also called when an interrupted run continues.</summary>
    private void SettleRound()
    {
        var (pending, result) = (battleData.PendingRewards, battleData.PendingRewards.roundResult);
        if (result == RoundResult.None) return;
        pending.roundResult = RoundResult.None;
        battleData.ChangeBattleGold(result == RoundResult.Won ? GetRoundClearGold() : GetFailGold());
        if (result == RoundResult.Won)
        {
            pending.rewardRound = battleData.GetCurrentRound();
            battleData.IncreaseRound();
        }

        if (result == RoundResult.Lost || SceneType.IsBattleRoundType()) RefreshSaleForRound();
        if (result == RoundResult.Won) WaitingWindow?.SetSaleLock(false);
    }

    /// <summary>Gives all outstanding rewards. Call this only on the preparation screen, where the player sees them.</summary>
    private void GivePendingRewards()
    {
        var pending = battleData.PendingRewards;
        if (pending.scarecrow)
        {
            pending.scarecrow = false;
            CreateArtifactScarecrow();
            WaitingWindow?.Refresh();
        }

        GiveStars();
        if (pending.rewardRound == 0) return;
        var round = Data.GetStageRound(SceneType, pending.rewardRound, false);
        pending.rewardRound = 0;
        if (round != null) OpenReward(round);
    }
}
