using System.Text.Json;

namespace Engine;

/// <summary>The socket of one namespace: handlers of named events, and sending. All on the main thread.</summary>
public sealed class EventSocket
{
    /// <summary>These come from the connection itself; "connect" again at every reconnect.</summary>
    public const string Connect = "connect";
    public const string Disconnect = "disconnect";
    public const string Error = "error";

    private readonly Dictionary<string, Action<string>> handlers = [];
    private readonly Action<string> send;

    internal EventSocket(string nsp, Action<string> send) => (Namespace, this.send) = (nsp, send);

    public string Namespace { get; }

    public bool IsOpen { get; private set; }

    /// <summary>The payload comes as text: the value of a text, else its JSON.</summary>
    public void On(string name, Action<string> handler) => handlers[name] = handler;

    /// <summary>The payload comes as a record.</summary>
    public void On<T>(string name, Action<T> handler) => On(name, text => handler(RecordJson.Read<T>(text)));

    public void Off() => handlers.Clear();

    /// <summary>Does nothing while the socket is not open.</summary>
    public void Emit(string name, params ReadOnlySpan<object> arguments)
    {
        if (!IsOpen) return;
        var parts = new List<string> { RecordJson.Write(name) };
        foreach (var argument in arguments) parts.Add(RecordJson.Write(argument));
        send($"[{string.Join(',', parts)}]");
    }

    internal void Leave() => IsOpen = false;

    internal void Receive(string name, string payload)
    {
        if (name == Connect) IsOpen = true;
        if (name == Disconnect) IsOpen = false;
        if (!handlers.TryGetValue(name, out var handler)) return;
        try
        {
            handler(payload);
        }
        catch (JsonException fault)
        {
            Log.Warning($"Event \"{Log.Escape(name)}\" cannot be read: {fault.Message}");
        }
    }
}
