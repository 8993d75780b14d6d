namespace Karvex.Battle;

public enum BattleMainState
{
    /// <summary>Windows and board are being made.</summary>
    PrevStart = 0,

    /// <summary>Story, versus picture and banners lead to the first round.</summary>
    StartDirecting = 1,

    /// <summary>The player prepares a round, or one is being fought.</summary>
    Start = 2,

    /// <summary>A round has ended, and the waiting room is not reached yet.</summary>
    BattleFinish = 3,

    /// <summary>The last blow has fallen: the run is won or lost, whatever still happens here.</summary>
    Fought = 4,

    /// <summary>The server is being told.</summary>
    Reporting = 5,

    /// <summary>It was not reached, or has refused. The player decides.</summary>
    Unanswered = 6,

    /// <summary>The result stands, and is shown.</summary>
    Answered = 7,

    /// <summary>Another scene is on its way.</summary>
    Left = 8,
}
