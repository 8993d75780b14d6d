namespace Karvex.Data.Client;

/// <summary>A step of an achievement. All its steps have the same id.</summary>
public sealed class ClientAchievement : ClientQuestBase
{
    public int Step { get; set; }
}
