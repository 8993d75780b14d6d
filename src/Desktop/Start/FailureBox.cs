using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>
/// Shows players on Windows why the program ends, because they can't see standard error if they have started the program with a
/// double-click.
/// </summary>
internal static partial class FailureBox
{
    private const uint ErrorSign = 0x10, InFront = 0x10000;

    public static bool IsNeeded => OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null;

    /// <summary>
    /// Shows a message until the player closes it. Uses the message box of Windows, because the program's own files may be missing.
    /// </summary>
    public static void Show(string text) => _ = MessageBox(0, text, "Karvex", ErrorSign | InFront);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
