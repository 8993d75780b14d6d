namespace Engine;

public sealed record SocketOptions
{
    public int ReconnectionAttempts { get; init; } = int.MaxValue;

    /// <summary>
    /// The delay before the first attempt to reconnect, in seconds. The delay doubles with each attempt, up to
    /// <see cref="ReconnectionDelayMax"/>.
    /// </summary>
    public double ReconnectionDelay { get; init; } = 2;
    public double ReconnectionDelayMax { get; init; } = 10;

    /// <summary>The maximum random deviation from a delay, as a fraction of the delay.</summary>
    public double RandomizationFactor { get; init; } = 0.5;

    /// <summary>A record that is sent to the server whenever the connection is established.</summary>
    public object? Auth { get; init; }
}

/// <summary>Maintains a Socket.IO connection (protocol 5) over a WebSocket, and reconnects when the connection is lost.</summary>
/// <remarks>
/// Doesn't use a library, because events must reach the main thread in order, and no event may arrive after <see cref="Close"/>.
/// </remarks>
public sealed class SocketManager(World world, string address, SocketOptions options)
{
    private static readonly TimeSpan LongestDisconnect = TimeSpan.FromSeconds(2);

    private readonly CancellationTokenSource closed = new();
    private EventSocket? socket;
    private volatile SocketSession? session;
    private bool isClosing;

    /// <summary>Returns the socket of a namespace. A manager supports only one namespace.</summary>
    public EventSocket GetSocket(string nsp) => socket ??= new EventSocket(nsp, text => session?.Send(text));

    public void Open()
    {
        if (socket == null) throw new InvalidOperationException("GetSocket must be called before Open.");
        if (!WebAddress.IsSafe(address))
            throw new InvalidOperationException($"Refused address \"{Log.Escape(address)}\": expected https, or http on this machine.");
        _ = Task.Run(Run);
    }

    /// <summary>
    /// Closes the connection. Events that were emitted before this call are still sent, but handlers are no longer called.
    /// </summary>
    public void Close()
    {
        isClosing = true;
        socket?.Off();
        socket?.Leave();
        session?.End();
        closed.CancelAfter(LongestDisconnect);
    }

    private async Task Run()
    {
        for (var attempt = 0; attempt < options.ReconnectionAttempts && !isClosing; attempt++)
        {
            if (await RunSession()) attempt = 0;
            if (isClosing) return;
            await Task.Delay(DelayAfter(attempt));
        }
    }

    /// <summary>
    /// Opens a connection and handles its events until the connection is lost. Returns false if the connection was never established.
    /// </summary>
    private async Task<bool> RunSession()
    {
        var wasOpen = false;
        using var current = new SocketSession(socket!.Namespace, options.Auth);
        session = current;
        try
        {
            await current.Run(address, (name, payload) =>
            {
                wasOpen |= name == EventSocket.Connect;
                Tell(name, payload);
            }, closed.Token);
        }
        catch (Exception fault) // Catch everything, also errors in the server's data, because the next connection may work.
        {
            Tell(EventSocket.Error, fault.Message);
        }

        session = null;
        if (wasOpen) Tell(EventSocket.Disconnect, "");
        return wasOpen;
    }

    private void Tell(string name, string payload) =>
        world.MainThread.Post(() =>
        {
            if (!isClosing) socket!.Receive(name, payload);
        });

    private TimeSpan DelayAfter(int attempt)
    {
        var delay = Math.Min(options.ReconnectionDelay * Math.Pow(2, Math.Min(attempt, 16)), options.ReconnectionDelayMax);
        return TimeSpan.FromSeconds(delay * (1 + options.RandomizationFactor * (2 * Random.Shared.NextDouble() - 1)));
    }
}
