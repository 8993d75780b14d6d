using System.Diagnostics;

namespace Engine;

/// <summary>The program that the system uses for addresses.</summary>
public static class SystemBrowser
{
    /// <summary>An opener that finds no browser ends sooner than this. The browser itself may run on for hours.</summary>
    private static readonly TimeSpan timeToFail = TimeSpan.FromSeconds(10);

    /// <summary>The address is one argument of the opener and never part of a command line.</summary>
    /// <returns>Whether something has taken it.</returns>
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
