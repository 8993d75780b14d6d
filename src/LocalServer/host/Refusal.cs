using System.Diagnostics.CodeAnalysis;

namespace Karvex.LocalServer.Host;

/// <summary>Thrown to refuse a request. All its changes are undone, and the client receives the error code.</summary>
internal sealed class Refusal(ServerErrorCode code = ServerErrorCode.INVALID_REQUEST) : Exception($"Refused with {code}.")
{
    public ServerErrorCode Code { get; } = code;

    public static void Unless([DoesNotReturnIf(false)] bool isAllowed, ServerErrorCode code = ServerErrorCode.INVALID_REQUEST)
    {
        if (!isAllowed) throw new Refusal(code);
    }

    public static void If([DoesNotReturnIf(true)] bool isWrong, ServerErrorCode code = ServerErrorCode.INVALID_REQUEST)
    {
        if (isWrong) throw new Refusal(code);
    }
}
