using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Stores the gold and rewards of a round until the player receives them.</summary>
public sealed partial class BattleMain
{
    /// <summary>Saves the result of the round immediately, so that the player can't undo a lost round by ending the program.</summary>
    private void KeepResult(RoundResult result)
    {
        (battleData.Dues.roundResult, battleData.Dues.droppedItemId) = (result, dropItems.FirstOrDefault()?.Id ?? 0);
        SaveBattleDataLocal();
        Device.WriteAtOnce();
    }

    /// <summary>Awards the gold for the last fight and prepares the next one. Also called when an interrupted run continues.</summary>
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

    /// <summary>Gives all outstanding rewards. Call this only on the preparation screen, where the player sees them.</summary>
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
