using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>Windows gives a program with a window no console. The one that it was started from, if any, shows what it writes.</summary>
internal static partial class StartingConsole
{
    private const int OfParent = -1;

    public static void Join() => _ = AttachConsole(OfParent);

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);
}
