using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>
/// Ends the process without cleaning up native libraries, because some graphics drivers would hang. All data must already have been saved.
/// </summary>
internal static partial class ProcessEnd
{
    [LibraryImport("libc", EntryPoint = "_exit")]
    private static partial void EndUnix(int code);

    [LibraryImport("kernel32", EntryPoint = "TerminateProcess")]
    private static partial int EndWindows(nint process, uint code);

    [LibraryImport("kernel32", EntryPoint = "GetCurrentProcess")]
    private static partial nint ThisProcess();

    /// <summary>Ends the process after this time if it is still running.</summary>
    public static void Within(TimeSpan time)
    {
        var end = new Thread(() =>
        {
            Thread.Sleep(time);
            Now(0);
        });
        end.IsBackground = true;
        end.Name = "End";
        end.Start();
    }

    /// <summary>
    /// Deletes the files that the runtime has created for debuggers, because the process ends before the runtime can do so itself.
    /// </summary>
    private static void DeleteDebuggerFiles()
    {
        try
        {
            foreach (var kind in new[] { "clr-debug-pipe", "dotnet-diagnostic" })
                foreach (var file in Directory.EnumerateFiles(Path.GetTempPath(), $"{kind}-{Environment.ProcessId}-*"))
                    File.Delete(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Ignore the error, because leftover files do no harm.
        }
    }

    [DoesNotReturn]
    public static void Now(int code)
    {
        Console.Out.Flush();
        Console.Error.Flush();
        DeleteDebuggerFiles();
        if (OperatingSystem.IsWindows()) _ = EndWindows(ThisProcess(), (uint)code);
        else EndUnix(code);
        Environment.Exit(code); // Never reached.
    }
}
