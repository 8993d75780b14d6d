namespace Karvex.Data.Client;

/// <summary>One step of an achievement. All steps of an achievement have the same id.</summary>
public sealed class ClientAchievement : ClientQuestBase
{
    public int Step { get; set; }
}
