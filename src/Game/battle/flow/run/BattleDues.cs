namespace Karvex.Battle;

/// <summary>
/// Everything that the player has earned in the run but not received yet. Most rewards are only given on the preparation screen. Until then, they are
/// saved with the run, so that nothing is lost if the program ends.
/// </summary>
public sealed class BattleDues
{
    /// <summary>The result of the current round, set as soon as its fight is over. The gold and the next round follow after the banner.</summary>
    public RoundResult roundResult;

    /// <summary>The won round whose reward the player hasn't received yet, or 0.</summary>
    public int rewardRound;

    /// <summary>The id of the item that the enemies of the last fight have dropped, or 0.</summary>
    public int droppedItemId;

    /// <summary>
    /// The number of stars that were bought in the shop between rounds. A moment later, each star raises the battle grade of a random hero.
    /// </summary>
    public int stars;

    /// <summary>
    /// Whether the scarecrow that one of the squad's artifacts grants must still be added to the bench. It is added when the view first reaches the
    /// preparation screen.
    /// </summary>
    public bool scarecrow;
}

public enum RoundResult
{
    None = 0,
    Won = 1,
    Lost = 2,
}
