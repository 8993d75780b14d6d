/*
 * Runs one WebSocket connection from connecting to closing. Run starts a writer that drains the
 * outgoing queue, then reads packets until the other end leaves or something fails. The server's
 * opening packet is answered with a request to join the namespace, and the reply to that is
 * reported as the connect event. Events, pongs and the leave packet go through the one queue,
 * which keeps their order and prevents overlapping sends.
 */
using System.Net.WebSockets;
using System.Text.Json;
using System.Threading.Channels;

namespace Engine;

/// <summary>
/// A single connection of a <see cref="SocketManager"/>. Handles the packets of Engine.IO 4, which contain the packets of Socket.IO 5.
/// </summary>
internal sealed class SocketSession(string nsp, object? auth) : IDisposable
{
    private const int LongestMessage = 1024 * 1024;
    private const string Opened = "0", Ping = "2", Pong = "3", Joined = "40", Left = "41", Event = "42", Refused = "44";

    private readonly ClientWebSocket web = new() { Options = { Proxy = new OutsideProxy() } };
    private readonly Channel<string> outgoing = Channel.CreateUnbounded<string>();
    /// <summary>
    /// For the namespace "/chat" an event is sent as 42/chat,[...], and for "/" as 42[...].
    /// </summary>
    private readonly string prefix = nsp == "/" ? "" : nsp + ",";

    private class Handshake
    {
        public int pingInterval = 25000, pingTimeout = 20000; // In milliseconds.
    }

    private TextLine? line;

    private TextLine Line => line ??= new(web, LongestMessage);

    public void Dispose() => web.Dispose();

    public void Send(string eventArray) => outgoing.Writer.TryWrite(Event + prefix + eventArray);

    /// <summary>Closes the connection after all queued events have been sent.</summary>
    public void End()
    {
        // Queued behind earlier events, so these go out first. Completing the queue then lets
        // SendAll close its side, and later calls of Send are dropped.
        outgoing.Writer.TryWrite(Left + prefix);
        outgoing.Writer.TryComplete();
    }

    public async Task Run(string address, Action<string, string> tell, CancellationToken stop)
    {
        await web.ConnectAsync(AddressOf(address), stop);
        var writing = Line.SendAll(outgoing.Reader, stop);
        try
        {
            await Read(tell, stop);
        }
        finally
        {
            // Without this, SendAll could keep waiting for messages after reading has failed, and
            // the await below would not return.
            outgoing.Writer.TryComplete();
            await writing;
        }
    }

    private static Uri AddressOf(string address) =>
        new UriBuilder(address)
        {
            Scheme = address.StartsWith("https", StringComparison.OrdinalIgnoreCase) ? "wss" : "ws",
            Path = "/socket.io/",
            Query = "EIO=4&transport=websocket",
        }.Uri;

    private async Task Read(Action<string, string> tell, CancellationToken stop)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var longestSilence = TimeSpan.FromSeconds(30);
        while (true)
        {
            // Restarts the timer for each packet. The limit is 30 seconds until the opening packet
            // sets it, for example to 25000 + 20000 ms = 45 seconds.
            silence.CancelAfter(longestSilence);
            var packet = await Line.Receive(silence.Token);
            if (packet == null || packet == Left + prefix) return;
            if (packet == Ping) outgoing.Writer.TryWrite(Pong);
            else if (packet.StartsWith(Event + prefix)) TellEvent(packet[(Event + prefix).Length..], tell);
            else if (packet.StartsWith(Joined + prefix)) tell(EventSocket.Connect, "");
            else if (packet.StartsWith(Refused + prefix)) throw new InvalidDataException("The server refused the connection.");
            else if (packet.StartsWith(Opened))
            {
                var times = RecordJson.Read<Handshake>(packet[Opened.Length..]);
                longestSilence = TimeSpan.FromMilliseconds(times.pingInterval + times.pingTimeout);
                outgoing.Writer.TryWrite(Joined + prefix + (auth == null ? "" : RecordJson.Write(auth)));
            }
        }
    }

    /// <summary>
    /// For ["move",{"x":1},5] this tells "move" with the payload {"x":1}; elements after the second
    /// are ignored. Without a second element, the default JsonElement is Undefined and the payload
    /// is empty. Anything but an array throws, which ends the session.
    /// </summary>
    private static void TellEvent(string array, Action<string, string> tell)
    {
        using var parts = JsonDocument.Parse(array);
        var payload = parts.RootElement.GetArrayLength() > 1 ? parts.RootElement[1] : default;
        tell(parts.RootElement[0].GetString() ?? "", payload.ValueKind switch
        {
            JsonValueKind.Undefined => "",
            JsonValueKind.String => payload.GetString()!,
            _ => payload.GetRawText(),
        });
    }
}
