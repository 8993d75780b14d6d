using System.Runtime.InteropServices;
using Engine;

namespace Karvex.Desktop.Window;

/// <summary>Reads key presses as the X server reports them, before an input method has handled them.</summary>
internal static unsafe partial class XKeys
{
    private const int KeyPress = 2;

    public static bool IsPress(void* xEvent) => *(int*)xEvent == KeyPress;

    /// <summary>Returns the pressed key if it is used for editing, such as Backspace or an arrow key, otherwise None.</summary>
    public static Key EditingKey(void* press) => XLookupKeysym(press, 0) switch
    {
        0xFF08 => Key.Backspace,
        0xFF09 => Key.Tab,
        0xFF0D or 0xFF8D => Key.Enter,
        0xFF1B => Key.Escape,
        0xFF50 => Key.Home,
        0xFF51 => Key.Left,
        0xFF52 => Key.Up,
        0xFF53 => Key.Right,
        0xFF54 => Key.Down,
        0xFF57 => Key.End,
        0xFFFF => Key.Delete,
        _ => Key.None,
    };

    [LibraryImport("libX11.so.6")]
    private static partial nuint XLookupKeysym(void* keyEvent, int index);
}
