namespace Engine;

public sealed record SocketOptions
{
    public int ReconnectionAttempts { get; init; } = int.MaxValue;

    /// <summary>Seconds before the first new attempt; every further one waits twice as long, up to the maximum.</summary>
    public double ReconnectionDelay { get; init; } = 2;
    public double ReconnectionDelayMax { get; init; } = 10;

    /// <summary>How far a delay may differ from its value, as a part of it.</summary>
    public double RandomizationFactor { get; init; } = 0.5;

    /// <summary>Record handed to the server with every connect.</summary>
    public object? Auth { get; init; }
}

/// <summary>
/// Keeps a Socket.IO connection (protocol 5) over a WebSocket and renews it after a loss. Written here because every
/// notice must reach the main thread in order, and none may come after a close.
/// </summary>
public sealed class SocketManager(World world, string address, SocketOptions options)
{
    private static readonly TimeSpan TimeToSayGoodbye = TimeSpan.FromSeconds(2);

    private readonly CancellationTokenSource closed = new();
    private EventSocket? socket;
    private volatile SocketSession? session;
    private bool isClosing;

    /// <summary>The socket of a namespace; a manager serves one.</summary>
    public EventSocket GetSocket(string nsp) => socket ??= new EventSocket(nsp, text => session?.Send(text));

    public void Open()
    {
        if (socket == null) throw new InvalidOperationException("A socket comes before the connection.");
        if (!WebAddress.IsSafe(address))
            throw new InvalidOperationException($"Refused address \"{Log.Escape(address)}\": expected https, or http on this machine.");
        _ = Task.Run(Run);
    }

    /// <summary>What has been emitted is still sent; no handler runs any more.</summary>
    public void Close()
    {
        isClosing = true;
        socket?.Off();
        socket?.Leave();
        session?.End();
        closed.CancelAfter(TimeToSayGoodbye);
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

    /// <summary>One connection from its start to its loss; tells whether it was ever open.</summary>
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
        catch (Exception fault) // Whatever went wrong or was sent, the next connection may do better.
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
