using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Engine;

/// <summary>Whole texts over a WebSocket; both ends of a chat use it.</summary>
public sealed class TextLine(WebSocket web, int longestMessage)
{
    /// <summary>The next message; none when the other end has closed.</summary>
    public async Task<string?> Receive(CancellationToken stop)
    {
        var buffer = new byte[4096];
        using var message = new MemoryStream();
        while (true)
        {
            var part = await web.ReceiveAsync(buffer, stop);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            message.Write(buffer, 0, part.Count);
            if (message.Length > longestMessage) throw new InvalidDataException("The other end sent too long a message.");
            if (part.EndOfMessage) return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
        }
    }

    /// <summary>Sends what comes until there is no more, then closes. A loss is reported by the receiving side.</summary>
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
