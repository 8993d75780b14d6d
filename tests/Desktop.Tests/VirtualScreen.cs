/*
 * Runs an Xvfb server as a screen for the program until it is disposed.
 */
using System.Diagnostics;

namespace Karvex.Desktop.Tests;

public sealed class VirtualScreen : IDisposable
{
    private readonly Process server;

    public VirtualScreen()
    {
        server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 2560x1440x24 -nolisten tcp")
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        // Xvfb picks a free display number and writes it when it is ready, so this line also waits
        // for the start.
        Name = ":" + server.StandardOutput.ReadLine();
    }

    public string Name { get; }

    public void Dispose()
    {
        server.Kill();
        server.Dispose();
    }
}
