using System.Runtime.InteropServices;

namespace Karvex.Desktop.Start;

/// <summary>Tells whoever has double-clicked the program on Windows why it ends: nobody can read its standard errors then.</summary>
internal static partial class FailureBox
{
    private const uint ErrorSign = 0x10, InFront = 0x10000;

    public static bool IsNeeded => OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null;

    /// <summary>Returns when it is closed. The system's own one needs none of the files that may be what is missing.</summary>
    public static void Show(string text) => _ = MessageBox(0, text, "Karvex", ErrorSign | InFront);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
