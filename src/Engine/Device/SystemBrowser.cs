using System.Diagnostics;

namespace Engine;

/// <summary>Opens web pages and emails in the default programs of the operating system.</summary>
public static class SystemBrowser
{
    /// <summary>
    /// The time in which the "open" or "xdg-open" command can report an error. After that, opening the address counts as successful.
    /// </summary>
    private static readonly TimeSpan timeToFail = TimeSpan.FromSeconds(10);

    /// <summary>Opens a web page or an email. Returns false or throws an exception if no program could open it.</summary>
    public static async Task<bool> Open(string address)
    {
        if (OperatingSystem.IsWindows())
        {
            Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();
            return true;
        }

        var program = OperatingSystem.IsMacOS() ? "open" : "xdg-open";
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true, RedirectStandardError = true };
        // Pass the address as a single argument, never as part of a command line.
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
