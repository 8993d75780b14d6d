using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>
/// Connects the program to the console from which it was started, because Windows doesn't do so for programs with a window.
/// </summary>
internal static partial class StartingConsole
{
    private const int OfParent = -1;

    public static void Join() => _ = AttachConsole(OfParent);

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);
}
