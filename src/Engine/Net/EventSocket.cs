using System.Text.Json;

namespace Engine;

/// <summary>Sends and receives named events in one namespace of a connection. Handlers are called on the main thread.</summary>
public sealed class EventSocket
{
    /// <summary>
    /// The name of the event that is raised whenever the connection is established, also after a reconnect. Like <see cref="Disconnect"/>
    /// and <see cref="Error"/>, this event doesn't come from the server.
    /// </summary>
    public const string Connect = "connect";
    public const string Disconnect = "disconnect";
    public const string Error = "error";

    private readonly Dictionary<string, Action<string>> handlers = [];
    private readonly Action<string> send;

    internal EventSocket(string nsp, Action<string> send) => (Namespace, this.send) = (nsp, send);

    public string Namespace { get; }

    public bool IsOpen { get; private set; }

    /// <summary>Sets the handler of an event. The handler receives a string payload unchanged, and any other payload as JSON.</summary>
    public void On(string name, Action<string> handler) => handlers[name] = handler;

    /// <summary>Sets the handler of an event whose payload is a record in JSON.</summary>
    public void On<T>(string name, Action<T> handler) => On(name, text => handler(RecordJson.Read<T>(text)));

    public void Off() => handlers.Clear();

    /// <summary>Sends an event. Does nothing while the socket isn't open.</summary>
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
