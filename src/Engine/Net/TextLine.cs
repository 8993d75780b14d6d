using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Engine;

/// <summary>Sends and receives text messages over a WebSocket. Used by the chat client and the chat server.</summary>
public sealed class TextLine(WebSocket web, int longestMessage)
{
    /// <summary>Returns the next message, or null if the other end has closed the connection.</summary>
    public async Task<string?> Receive(CancellationToken stop)
    {
        var buffer = new byte[4096];
        using var message = new MemoryStream();
        while (true)
        {
            var part = await web.ReceiveAsync(buffer, stop);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            message.Write(buffer, 0, part.Count);
            if (message.Length > longestMessage) throw new InvalidDataException("The other end sent a message that is too long.");
            if (part.EndOfMessage) return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
        }
    }

    /// <summary>
    /// Sends messages until the channel is completed, then closes the connection. Doesn't throw if the connection is lost, because
    /// <see cref="Receive"/> does.
    /// </summary>
    public async Task SendAll(ChannelReader<string> messages, CancellationToken stop)
    {
        try
        {
            await foreach (var message in messages.ReadAllAsync(stop))
                await web.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, endOfMessage: true, stop);
            await web.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop);
        }
        catch (Exception fault) when (fault is WebSocketException or OperationCanceledException or InvalidOperationException or IOException)
        {
            web.Abort();
        }
    }
}
