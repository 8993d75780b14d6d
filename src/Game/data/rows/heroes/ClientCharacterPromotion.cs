namespace Karvex.Data.Client;

/// <summary>
/// A grade of heroes, with the cost of promoting a hero to it. The number of the grade is in <see cref="ClientCharacterExp.Level"/>.
/// </summary>
public sealed class ClientCharacterPromotion : ClientCharacterExp
{
    /// <summary>Unused column. <see cref="ClientCharacterExp.Level"/> contains the grade.</summary>
    public int Grade { get; set; }

    public int MaterialItemId { get; set; }
    public int MaterialItemCount { get; set; }
    public int Gold { get; set; }

    /// <summary>The number of dice lines (random stat bonuses) that the player can roll for a hero of this grade.</summary>
    public int DiceStatusCount { get; set; }
}
