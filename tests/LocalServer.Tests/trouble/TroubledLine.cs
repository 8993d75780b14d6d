using Engine;
using Engine.Tests;

namespace Karvex.LocalServer.Tests;

public enum Trouble { None, Lost, Refused, Maintenance, OpenedElsewhere, LostSession }

/// <summary>A connection that makes requests fail in the chosen way.</summary>
internal sealed class TroubledLine(GameServer server) : Relay(server)
{
    public Trouble Trouble { get; set; }

    /// <summary>The path whose next request is the first to fail, or an empty string if requests already fail.</summary>
    public string From { get; set; } = "";

    /// <summary>The number of requests that will still fail.</summary>
    public int Left { get; set; } = int.MaxValue;

    public int Requests { get; set; }

    protected override TestAnswer Pass(TestRequest request)
    {
        Requests++;
        if (!request.Path.StartsWith(From) || Left == 0 || Trouble == Trouble.None) return Ask(request);
        From = "";
        Left--;
        return Trouble switch
        {
            Trouble.Lost => Lose(request),
            Trouble.Refused => Refuse(ServerErrorCode.SERVER_INTERNAL_ERROR),
            Trouble.Maintenance => Refuse(ServerErrorCode.SERVER_MAINTENANCE),
            Trouble.OpenedElsewhere => Refuse(ServerErrorCode.SIGN_IN_NEW_DEVICE),
            _ => Refuse(ServerErrorCode.JWT_TOKEN_INVALID),
        };
    }

    /// <summary>Lets the server carry out the request, but loses the response.</summary>
    private TestAnswer Lose(TestRequest request)
    {
        Ask(request);
        return 502;
    }

    private static TestAnswer Refuse(ServerErrorCode code) => RecordJson.Write(new HttpResponse { errorCode = (int)code });
}
