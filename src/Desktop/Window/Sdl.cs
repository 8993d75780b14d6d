/*
 * Binds native SDL functions and mirrors the memory layout of SDL's events, so that input can be
 * read straight from the library. RealInput registers a callback through SDL_AddEventWatch,
 * receives a pointer to an Event and reads the fields that match its Kind. The numbers and offsets
 * must equal those in SDL's C headers. Nothing checks them, so a wrong offset would silently read
 * other data.
 */
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Window;

/// <summary>The functions of SDL that MonoGame doesn't offer. SDL is the library that MonoGame uses for windows and input.</summary>
internal static unsafe partial class Sdl
{
    private const string Library = NativeFiles.Sdl;

    /// <summary>
    /// SDL calls the filter as an event is queued and keeps ownership of it, so the pointer is
    /// valid only during the call.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial void SDL_AddEventWatch(delegate* unmanaged[Cdecl]<nint, Event*, int> filter, nint data);

    [LibraryImport(Library)]
    internal static partial byte* SDL_GetCurrentVideoDriver();

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    internal static partial int SDL_SetHint(string name, string value);

    [LibraryImport(Library)]
    internal static partial byte SDL_EventState(EventKind kind, int isOn);

    /// <summary>
    /// Returns one bit per held key, so test with != 0: the left Control key alone gives 0x40, not
    /// 0xC0.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial Modifiers SDL_GetModState();

    [LibraryImport(Library)]
    internal static partial int SDL_GetDisplayUsableBounds(int display, out Area area);

    [LibraryImport(Library)]
    internal static partial void SDL_StartTextInput();

    [LibraryImport(Library)]
    internal static partial void SDL_StopTextInput();

    [LibraryImport(Library)]
    internal static partial void SDL_SetTextInputRect(in Area area);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    internal static partial int SDL_SetClipboardText(string text);

    [LibraryImport(Library)]
    internal static partial byte* SDL_GetClipboardText();

    /// <summary>
    /// Frees memory that SDL has allocated and handed over, such as the clipboard text and
    /// LongText.
    /// </summary>
    [LibraryImport(Library)]
    internal static partial void SDL_free(void* memory);

    /// <summary>Whether there is a screen. Without a screen, SDL opens invisible windows.</summary>
    internal static bool HasScreen =>
        Marshal.PtrToStringUTF8((nint)SDL_GetCurrentVideoDriver()) is not ("offscreen" or "dummy" or "evdev" or null);

    internal record struct Area(int X, int Y, int Width, int Height);

    internal enum EventKind : uint
    {
        Window = 0x200, System = 0x201,
        KeyDown = 0x300, KeyUp = 0x301, TextEditing = 0x302, TextInput = 0x303, LongTextEditing = 0x305,
        MouseMotion = 0x400, MouseButtonDown = 0x401, MouseButtonUp = 0x402, MouseWheel = 0x403,
    }

    internal enum WindowChange : byte { Minimised = 7, Restored = 9, FocusLost = 13 }

    /// <summary>The modifier keys. Each value includes the left and the right key.</summary>
    [Flags]
    internal enum Modifiers { Control = 0xC0, Alt = 0x300 }

    /// <summary>A native event of the window system.</summary>
    [StructLayout(LayoutKind.Explicit)]
    internal struct SystemMessage
    {
        public const int FromX = 2;
        [FieldOffset(4)] public int Source;
        /// <summary>
        /// The first byte of the native event. Its address is what matters: XKeys reads the X event
        /// from there.
        /// </summary>
        [FieldOffset(8)] public byte Event;
    }

    /// <summary>An event of any kind. <see cref="Kind"/> determines which other fields are valid.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 56)]
    internal struct Event
    {
        [FieldOffset(0)] public EventKind Kind;
        [FieldOffset(8)] public SystemMessage* Message;
        [FieldOffset(12)] public WindowChange Change;
        /// <summary>
        /// UTF-8 text that ends with a zero byte. It fills bytes 12 to 43, so Start follows at 44.
        /// </summary>
        [FieldOffset(12)] public fixed byte Text[32];
        [FieldOffset(16)] public byte Button;
        [FieldOffset(16)] public int KeyPlace;
        [FieldOffset(20)] public int X;
        [FieldOffset(24)] public int Y;
        [FieldOffset(20)] public int KeyCode;
        [FieldOffset(28)] public float WheelX;
        [FieldOffset(32)] public float WheelY;
        [FieldOffset(44)] public int Start;
        [FieldOffset(48)] public int Length;
        /// <summary>
        /// A pointer of 8 bytes, from 16 to 23, so LongStart at 24 fits only a 64-bit process.
        /// </summary>
        [FieldOffset(16)] public byte* LongText;
        [FieldOffset(24)] public int LongStart;
        [FieldOffset(28)] public int LongLength;
    }
}
