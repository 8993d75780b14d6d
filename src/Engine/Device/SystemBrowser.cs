using System.Diagnostics;

namespace Engine;

/// <summary>Opens addresses with the default program of the operating system.</summary>
public static class SystemBrowser
{
    /// <summary>
    /// The maximum time to wait for the exit code of the program that starts the browser. If there is no browser, that program fails sooner. If
    /// it is still running after this time, it has found a browser and may run as long as the browser does.
    /// </summary>
    private static readonly TimeSpan timeToFail = TimeSpan.FromSeconds(10);

    /// <summary>
    /// Opens an address and returns whether a program has accepted it. The address is passed as a single argument and never becomes part of
    /// a command line.
    /// </summary>
    public static async Task<bool> Open(string address)
    {
        if (OperatingSystem.IsWindows())
        {
            Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();
            return true;
        }

        var program = OperatingSystem.IsMacOS() ? "open" : "xdg-open";
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.ArgumentList.Add(address);
        using var opener = Process.Start(start)!;
        try
        {
            using var enough = new CancellationTokenSource(timeToFail);
            await opener.WaitForExitAsync(enough.Token);
            return opener.ExitCode == 0;
        }
        catch (OperationCanceledException)
        {
            return true;
        }
    }
}
