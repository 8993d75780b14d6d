namespace Karvex.LocalServer.Host;

/// <summary>Simulated failures, to test how the client handles them.</summary>
public sealed class SimulatedFailures
{
    private int refuseNext;

    /// <summary>The delay before the server handles a game request.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>The period in which all game requests are refused.</summary>
    public ServerMaintenance Maintenance { get; set; } = new();

    /// <summary>Whether sign-ins are refused as if the client were too old.</summary>
    public bool IsClientTooOld { get; set; }

    /// <summary>Whether the server closes the connection without handling the request.</summary>
    public bool IsConnectionDropped { get; set; }

    /// <summary>Whether the server closes the connection after handling the request, so that the response is lost.</summary>
    public bool IsResponseDropped { get; set; }

    /// <summary>Refuses the next request with this code, for example to simulate a sign-in on another device.</summary>
    public void RefuseNext(ServerErrorCode code) => refuseNext = (int)code;

    internal void Check(DateTime utcNow)
    {
        var code = Interlocked.Exchange(ref refuseNext, 0);
        if (code != 0) throw new Refusal((ServerErrorCode)code);
        Refusal.If(Maintenance.StartDateTime <= utcNow && utcNow < Maintenance.EndDateTime, ServerErrorCode.SERVER_MAINTENANCE);
    }
}
