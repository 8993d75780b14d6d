namespace Karvex.Battle;

/// <summary>What the board shows in grey says why, when it is touched.</summary>
public sealed partial class BattleMain
{
    private const string NotEnoughGold = "ErrorMessage_Not_Enough_Battle_Gold";

    /// <param name="reason">Key of the text that says why not, unless it is simply the wrong time.</param>
    /// <returns>Whether the player has to do without.</returns>
    private bool Refuse(bool isPossible, string reason, bool needsFirstRound = false)
    {
        var badTime = battleData.IsTooLateToPrepare ? "OnlyBeforeFirstRound"
            : Board.IsStartBattle() ? "OnlyBetweenRounds"
            : needsFirstRound && battleData.IsFirstTry ? "OnlyAfterFirstRound" : null;
        if (isPossible && badTime == null) return false;
        Toast(badTime ?? reason);
        return true;
    }
}
