using System.Diagnostics;

namespace Engine;

/// <summary>The program that the system uses for addresses.</summary>
public static class SystemBrowser
{
    /// <summary>The address is one argument of the opener and never part of a command line.</summary>
    public static void Open(string address)
    {
        if (OperatingSystem.IsWindows())
        {
            Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();
            return;
        }

        var opener = new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open") { RedirectStandardOutput = true, RedirectStandardError = true };
        opener.ArgumentList.Add(address);
        Process.Start(opener)?.Dispose();
    }
}
