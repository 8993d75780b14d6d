namespace Karvex.Battle;

/// <summary>Tells players why an action isn't possible, for example if they press a greyed-out button.</summary>
public sealed partial class BattleMain
{
    private const string NotEnoughGold = "ErrorMessage_Not_Enough_Battle_Gold";

    /// <summary>Refuses an action, and shows the reason, if the action is impossible or only allowed at another time.</summary>
    /// <param name="reason">The key of the text that explains why the action is impossible. Not shown if the time is wrong.</param>
    /// <returns>True if the action is refused.</returns>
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
