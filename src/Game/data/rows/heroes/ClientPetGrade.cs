namespace Karvex.Data.Client;

/// <summary>The price of a pet grade.</summary>
public sealed class ClientPetGrade
{
    public int Grade { get; set; }

    /// <summary>The cards needed for the grade.</summary>
    public int Card { get; set; }

    public int Gold { get; set; }
}
