using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>
/// Quits the program normally on Ctrl+C, when the terminal is closed, or when the system shuts down. A second signal ends the program
/// immediately.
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
