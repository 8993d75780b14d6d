using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>What the board shows in grey says why, when it is touched.</summary>
public sealed partial class BattleMain
{
    private const string NotEnoughGold = "ErrorMessage_Not_Enough_Battle_Gold";

    /// <param name="reason">Key of the text that says why not, unless it is simply too early.</param>
    /// <returns>Whether the player has to do without.</returns>
    private bool Refuse(bool isPossible, string reason, bool needsFirstRound = false)
    {
        var early = Board.IsStartBattle() ? WhenToPrepare : needsFirstRound && battleData.IsFirstTry ? "OnlyAfterFirstRound" : null;
        if (isPossible && early == null) return false;
        Toast(early ?? reason);
        return true;
    }

    private string WhenToPrepare => SceneType.IsPreparedOnce() ? "OnlyBeforeFirstRound" : "OnlyBetweenRounds";
}
