namespace Karvex.Data.Client;

/// <summary>Price of a pet grade.</summary>
public sealed class ClientPetGrade
{
    public int Grade { get; set; }

    /// <summary>Cards needed for the grade.</summary>
    public int Card { get; set; }

    public int Gold { get; set; }
}
