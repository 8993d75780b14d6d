namespace Karvex.Data.Client;

/// <summary>A step of an achievement; the steps share their id.</summary>
public sealed class ClientAchievement : ClientQuestBase
{
    public int Step { get; set; }
}
