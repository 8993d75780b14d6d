using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Runs work from other threads at the start of the next frame. Code after an <c>await</c> on the main thread also runs then if another
/// thread has completed the awaited task.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> waiting = new();

    private readonly bool throwFaults;

    internal MainThread(bool throwFaults)
    {
        this.throwFaults = throwFaults;
        SetSynchronizationContext(this);
    }

    public void Post(Action work) => waiting.Enqueue((static state => ((Action)state!)(), work));

    public override void Post(SendOrPostCallback work, object? state) => waiting.Enqueue((work, state));

    public override void Send(SendOrPostCallback work, object? state) =>
        throw new NotSupportedException("The main thread can't wait for the next frame. Use Post instead.");

    internal void Run()
    {
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var next); left--) Run(next.Work, next.State);
    }

    private void Run(SendOrPostCallback work, object? state)
    {
        try
        {
            work(state);
        }
        catch (Exception fault) when (!throwFaults)
        {
            Log.Error($"Work from another thread failed: {fault}");
        }
    }
}
