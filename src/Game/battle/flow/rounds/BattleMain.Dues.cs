using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>What a round brings, from its last blow to the waiting room.</summary>
public sealed partial class BattleMain
{
    /// <summary>From now on no end of the program changes how the round went.</summary>
    private void KeepResult(RoundResult result)
    {
        (battleData.Dues.roundResult, battleData.Dues.droppedItemId) = (result, dropItems.FirstOrDefault()?.Id ?? 0);
        SaveBattleDataLocal();
        Device.WriteAtOnce();
    }

    /// <summary>The gold of the last round, and what the next one begins with. A run that was interrupted before does it when it goes on.</summary>
    private void SettleRound()
    {
        var (dues, result) = (battleData.Dues, battleData.Dues.roundResult);
        if (result == RoundResult.None) return;
        dues.roundResult = RoundResult.None;
        battleData.ChangeBattleGold(result == RoundResult.Won ? GetRoundClearGold() : GetFailGold());
        if (result == RoundResult.Won)
        {
            dues.rewardRound = battleData.GetCurrentRound();
            battleData.IncreaseRound();
        }

        if (result == RoundResult.Lost || SceneType.IsBattleRoundType()) RefreshSaleForRound();
        if (result == RoundResult.Won) WaitingWindow?.SetSaleLock(false);
    }

    /// <summary>Once, and in the waiting room, where it can be seen.</summary>
    private void GiveDues()
    {
        var dues = battleData.Dues;
        if (dues.scarecrow)
        {
            dues.scarecrow = false;
            CreateArtifactScarecrow();
            WaitingWindow?.Refresh();
        }

        GiveStars();
        if (dues.rewardRound == 0) return;
        var round = Data.GetStageRound(SceneType, dues.rewardRound, false);
        dues.rewardRound = 0;
        if (round != null) OpenReward(round);
    }
}
