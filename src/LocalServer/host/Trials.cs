namespace Karvex.LocalServer.Host;

/// <summary>Trouble made on purpose, to see how the client copes.</summary>
public sealed class Trials
{
    private int refuseNext;

    /// <summary>Every answer comes this much later.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>Requests in this period are refused.</summary>
    public ServerMaintenance Maintenance { get; set; } = new();

    /// <summary>Sign-ins are refused: the client is too old.</summary>
    public bool IsClientTooOld { get; set; }

    /// <summary>Every request breaks off without an answer.</summary>
    public bool IsConnectionDropped { get; set; }

    /// <summary>Every request is carried out, and its answer gets lost.</summary>
    public bool IsAnswerDropped { get; set; }

    /// <summary>The next request gets this code, such as that of a new device or a changed pick-up.</summary>
    public void RefuseNext(ServerErrorCode code) => refuseNext = (int)code;

    internal void Check(DateTime utcNow)
    {
        var code = Interlocked.Exchange(ref refuseNext, 0);
        if (code != 0) throw new Refusal((ServerErrorCode)code);
        Refusal.If(Maintenance.StartDateTime <= utcNow && utcNow < Maintenance.EndDateTime, ServerErrorCode.SERVER_MAINTENANCE);
    }
}
