namespace Karvex.Battle;

public enum BattleMainState
{
    PrevStart = 0,
    StartDirecting = 1,

    /// <summary>The player prepares a round, or one is being fought.</summary>
    Start = 2,

    /// <summary>A round has ended, and the waiting room is not reached yet.</summary>
    BattleFinish = 3,
}
