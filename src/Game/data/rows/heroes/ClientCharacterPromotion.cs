namespace Karvex.Data.Client;

/// <summary>One hero grade, found by <see cref="ClientCharacterExp.Level"/>, which holds the grade.</summary>
public sealed class ClientCharacterPromotion : ClientCharacterExp
{
    /// <summary>Not read; see the class.</summary>
    public int Grade { get; set; }

    public int MaterialItemId { get; set; }
    public int MaterialItemCount { get; set; }
    public int Gold { get; set; }

    /// <summary>Dice lines open at this grade.</summary>
    public int DiceStatusCount { get; set; }
}
