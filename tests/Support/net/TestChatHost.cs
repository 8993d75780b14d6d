using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Text;

namespace Engine.Tests;

/// <summary>A small Socket.IO server for one client at a time.</summary>
public sealed class TestChatHost : IDisposable
{
    private readonly HttpListener listener;
    private volatile WebSocket? client;

    public TestChatHost()
    {
        (listener, Address) = TestHost.Listen("/socket.io/");
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    /// <summary>All received packets except pongs, in order.</summary>
    public ConcurrentQueue<string> Received { get; } = [];

    /// <summary>The number of pongs received in response to pings.</summary>
    public int Pongs { get; private set; }

    public void Send(string packet) => client!.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, true, default).Wait();

    /// <summary>Drops the connection without a closing handshake.</summary>
    public void Drop() => client!.Dispose();

    public void Dispose()
    {
        try
        {
            listener.Close();
        }
        catch (ObjectDisposedException)
        {
            // Closing the listener can throw this exception if a connection was dropped before.
        }
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            client = (await context.AcceptWebSocketAsync(null)).WebSocket;
            Send("""0{"sid":"1","upgrades":[],"pingInterval":25000,"pingTimeout":20000}""");
            _ = Task.Run(() => Read(client));
        }
    }

    private async Task Read(WebSocket from)
    {
        var buffer = new byte[16 * 1024];
        while (await from.ReceiveAsync(buffer, default) is { MessageType: WebSocketMessageType.Text } part)
        {
            var packet = Encoding.UTF8.GetString(buffer, 0, part.Count);
            if (packet == "3") Pongs++;
            else Received.Enqueue(packet);
            if (packet.StartsWith("40")) Send("""40{"sid":"2"}""");
        }

        await from.CloseAsync(WebSocketCloseStatus.NormalClosure, null, default);
    }
}
