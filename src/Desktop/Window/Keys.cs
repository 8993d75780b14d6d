using Engine;

namespace Karvex.Desktop.Window;

internal static class Keys
{
    /// <summary>The bit that marks a key code as a position on the keyboard instead of a character.</summary>
    private const int Place = 1 << 30;

    /// <summary>Returns a key, or None if <see cref="Key"/> doesn't contain it.</summary>
    /// <param name="code">The code of the key in the current layout.</param>
    /// <param name="place">The position of the key on the keyboard, which is the same in every layout.</param>
    public static Key Find(int code, int place) => FromCode(code) is not Key.None and var key ? key : FromPlace(place);

    /// <summary>
    /// Returns a key by its position, because Thai, Greek and Russian layouts, for example, have no Latin letters for commands such as
    /// copy.
    /// </summary>
    private static Key FromPlace(int place) => place switch
    {
        >= 0x04 and <= 0x1D => Key.A + (place - 0x04),
        >= 0x1E and <= 0x26 => Key.D1 + (place - 0x1E),
        0x27 => Key.D0,
        _ => Key.None,
    };

    private static Key FromCode(int code) => code switch
    {
        >= 'a' and <= 'z' => Key.A + (code - 'a'),
        >= '0' and <= '9' => Key.D0 + (code - '0'),
        >= (Place | 0x3A) and <= (Place | 0x45) => Key.F1 + (code - (Place | 0x3A)),
        8 => Key.Backspace,
        9 => Key.Tab,
        13 or Place | 0x58 => Key.Enter,
        27 => Key.Escape,
        32 => Key.Space,
        127 => Key.Delete,
        Place | 0x4A => Key.Home,
        Place | 0x4B => Key.PageUp,
        Place | 0x4D => Key.End,
        Place | 0x4E => Key.PageDown,
        Place | 0x4F => Key.Right,
        Place | 0x50 => Key.Left,
        Place | 0x51 => Key.Down,
        Place | 0x52 => Key.Up,
        Place | 0xE0 or Place | 0xE4 or Place | 0xE3 or Place | 0xE7 => Key.Control, // Includes the Command keys of a Mac.
        Place | 0xE1 or Place | 0xE5 => Key.Shift,
        Place | 0xE2 or Place | 0xE6 => Key.Alt,
        _ => Key.None,
    };
}
