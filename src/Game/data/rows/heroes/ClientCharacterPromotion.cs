namespace Karvex.Data.Client;

/// <summary>
/// One hero grade. The grade is in <see cref="ClientCharacterExp.Level"/>, which is used for lookups.
/// </summary>
public sealed class ClientCharacterPromotion : ClientCharacterExp
{
    /// <summary>Unused column; see the class.</summary>
    public int Grade { get; set; }

    public int MaterialItemId { get; set; }
    public int MaterialItemCount { get; set; }
    public int Gold { get; set; }

    /// <summary>The number of dice lines that are open at this grade.</summary>
    public int DiceStatusCount { get; set; }
}
