using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>
/// Shows a fatal error in a message box, because players who start the game with a double-click on Windows can't see standard error.
/// </summary>
internal static partial class FailureBox
{
    private const uint ErrorSign = 0x10, InFront = 0x10000;

    public static bool IsNeeded => OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null;

    /// <summary>
    /// Shows a message until the player closes it. Uses the native message box, because the program's own files may be missing.
    /// </summary>
    public static void Show(string text) => _ = MessageBox(0, text, "Karvex", ErrorSign | InFront);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
