using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>
/// Handles Ctrl+C, a closed terminal and the system's shutdown. The first signal lets the program finish its work; a second one ends it at once.
/// </summary>
internal sealed class EndSignals : IDisposable
{
    private readonly Action end;
    private readonly List<PosixSignalRegistration> registrations;
    private bool isEnding;

    public EndSignals(Action end)
    {
        this.end = end;
        registrations = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, End))];
    }

    public void Dispose() => registrations.ForEach(one => one.Dispose());

    private void End(PosixSignalContext signal)
    {
        signal.Cancel = !isEnding;
        isEnding = true;
        end();
    }
}
