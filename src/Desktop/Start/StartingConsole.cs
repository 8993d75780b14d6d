using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>Uses the console that the program was started from, if any. Windows doesn't open one for programs with a window.</summary>
internal static partial class StartingConsole
{
    private const int OfParent = -1;

    public static void Join() => _ = AttachConsole(OfParent);

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);
}
