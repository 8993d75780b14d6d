namespace Karvex.Battle;

public enum BattleMainState
{
    /// <summary>The windows and the board are being created.</summary>
    PrevStart = 0,

    /// <summary>The story, the versus screen and the banners before the first round are shown.</summary>
    StartDirecting = 1,

    /// <summary>The player is preparing a round, or a round is being fought. Includes the banners between the squads of a total war.</summary>
    Start = 2,

    /// <summary>A round has ended, and the player can't prepare or fight the next one yet.</summary>
    BattleFinish = 3,

    /// <summary>The last fight is over, and the run is won or lost for good.</summary>
    Fought = 4,

    /// <summary>The report is being sent to the server, or will be sent after the story.</summary>
    Reporting = 5,

    /// <summary>The server refused the report or couldn't be reached. The player decides what to do.</summary>
    Unanswered = 6,

    /// <summary>The result is final and is being shown.</summary>
    Answered = 7,

    /// <summary>Another scene is being loaded.</summary>
    Left = 8,
}
