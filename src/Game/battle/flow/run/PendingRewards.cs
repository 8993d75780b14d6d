namespace Karvex.Battle;

/// <summary>The results and rewards of the run that the player hasn't received yet. Saved with the run, so that nothing is lost.</summary>
public sealed class PendingRewards
{
    /// <summary>The result of the last round, until its gold has been given.</summary>
    public RoundResult roundResult;

    /// <summary>The won round whose reward the player hasn't received yet, or 0.</summary>
    public int rewardRound;

    /// <summary>The id of the first item that the enemies dropped in the last fight, or 0.</summary>
    public int droppedItemId;

    /// <summary>The number of stars that haven't been used yet. Each star raises the battle grade of a random hero.</summary>
    public int stars;

    /// <summary>Whether a scarecrow from an artifact must still be added to the bench when the preparation screen first appears.</summary>
    public bool scarecrow;
}

public enum RoundResult
{
    None = 0,
    Won = 1,
    Lost = 2,
}
