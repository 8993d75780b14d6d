/*
 * Gives the game the system clipboard through SDL.
 */
using System.Runtime.InteropServices;
using Engine;

namespace Karvex.Desktop.Window;

internal sealed unsafe class SystemClipboard : IClipboard
{
    public string Text
    {
        get
        {
            var text = Sdl.SDL_GetClipboardText();
            // Copy the text before SDL's memory is freed. A null pointer becomes an empty string.
            var copy = Marshal.PtrToStringUTF8((nint)text) ?? "";
            Sdl.SDL_free(text);
            return copy;
        }
        set => _ = Sdl.SDL_SetClipboardText(value);
    }
}
