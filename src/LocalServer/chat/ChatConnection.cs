using System.Net.WebSockets;
using System.Threading.Channels;
using Engine;

namespace Karvex.LocalServer.Chat;

/// <summary>The chat server's connection to one client. The protocol is Engine.IO 4 with Socket.IO 5 inside its messages.</summary>
internal sealed class ChatConnection(WebSocket web)
{
    private const int LongestMessage = 16 * 1024;
    private const int MostWaiting = 500;
    private const string Open = "0", Ping = "2", Join = "40", Leave = "41", Event = "42", Refuse = "44";
    private static readonly TimeSpan pingInterval = TimeSpan.FromSeconds(25);
    private static readonly TimeSpan pingTimeout = TimeSpan.FromSeconds(20);

    private readonly TextLine line = new(web, LongestMessage);

    /// <summary>The queue of messages to send. When it is full, the oldest message is dropped.</summary>
    private readonly Channel<string> outgoing =
        Channel.CreateBounded<string>(new BoundedChannelOptions(MostWaiting) { FullMode = BoundedChannelFullMode.DropOldest });

    /// <summary>The id of the connected player, or 0 for none.</summary>
    public int PlayerId { get; private set; }
    public int Language { get; set; }

    /// <summary>The guild whose chat the client receives, or 0 for none.</summary>
    public int GuildId { get; set; }

    public void Tell(string name, string payload) => outgoing.Writer.TryWrite($"{Event}[\"{name}\",{payload}]");

    public void Tell<T>(string name, T record) where T : notnull => Tell(name, RecordJson.Write(record));

    /// <summary>Closes the connection once the waiting messages are sent, and ignores further events from the client.</summary>
    public void End()
    {
        PlayerId = 0;
        outgoing.Writer.TryComplete();
    }

    /// <param name="admit">Returns the id of the player who connects with this payload, or 0 to refuse the connection.</param>
    /// <param name="hear">Called for every event that an admitted player sends, with its name and first argument.</param>
    public async Task Run(Func<string, int> admit, Action<ChatConnection, string, string> hear, CancellationToken stop)
    {
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(stop);
        outgoing.Writer.TryWrite(Open + $$"""
            {"sid":"{{Guid.NewGuid():N}}","upgrades":[],"pingInterval":{{pingInterval.TotalMilliseconds}},"pingTimeout":{{pingTimeout.TotalMilliseconds}},"maxPayload":{{LongestMessage}}}
            """);
        var writing = line.SendAll(outgoing.Reader, ended.Token);
        var pinging = SendPings(ended.Token);
        try
        {
            while (await Receive(ended.Token) is { } packet && packet != Leave && Handle(packet, admit, hear)) { }
        }
        catch (Exception fault) when (fault is WebSocketException or OperationCanceledException or InvalidDataException or IOException) { }
        finally
        {
            outgoing.Writer.TryComplete();
            await Task.WhenAny(writing, Task.Delay(TimeSpan.FromSeconds(1), CancellationToken.None));
            await ended.CancelAsync();
            await Task.WhenAll(writing, pinging);
        }
    }

    /// <summary>Handles a packet from the client. Returns false if the server must close the connection.</summary>
    private bool Handle(string packet, Func<string, int> admit, Action<ChatConnection, string, string> hear)
    {
        if (packet.StartsWith(Join))
        {
            if (PlayerId != 0) return false; // Refuse a second player, because GuildId still belongs to the first one.
            PlayerId = admit(packet[Join.Length..]);
            outgoing.Writer.TryWrite(PlayerId != 0 ? Join + $$"""{"sid":"{{Guid.NewGuid():N}}"}""" : Refuse + """{"message":"unauthorized"}""");
            return PlayerId != 0;
        }

        if (packet.StartsWith(Event) && PlayerId != 0 && ChatEvent.Read(packet[Event.Length..]) is { } heard) hear(this, heard.Name, heard.Payload);
        return true; // Other packets are pongs, which only show that the client is still connected.
    }

    private async Task SendPings(CancellationToken stop)
    {
        try
        {
            while (true)
            {
                await Task.Delay(pingInterval, stop);
                outgoing.Writer.TryWrite(Ping);
            }
        }
        catch (OperationCanceledException) { }
    }

    private async Task<string?> Receive(CancellationToken stop)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(stop);
        silence.CancelAfter(pingInterval + pingTimeout);
        return await line.Receive(silence.Token);
    }
}
