using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;

namespace Karvex.Desktop.Window;

/// <summary>
/// Passes mouse and keyboard events to the game. MonoGame only reads the state once per frame, which would lose quick clicks.
/// </summary>
internal sealed unsafe class RealInput
{
    private const byte LeftButton = 1;
    private static RealInput? listener;

    private readonly Input input;
    private readonly Screen screen;
    private readonly Application application;
    private readonly OfferedKeys offered;
    private ClipArea? textArea;

    public RealInput(World world)
    {
        input = world.Service<Input>();
        screen = world.Service<Screen>();
        application = world.Service<Application>();
        offered = new(input);
        input.Clipboard = new SystemClipboard();
        listener = this;
        Sdl.SDL_AddEventWatch(&Watch, 0);
        if (OperatingSystem.IsLinux()) _ = Sdl.SDL_EventState(Sdl.EventKind.System, 1);
        // Without this hint, IME compositions of more than 31 bytes arrive in pieces.
        _ = Sdl.SDL_SetHint("SDL_IME_SUPPORT_EXTENDED_TEXT", "1");
        input.CompositionTaken += StopTextInput;
        StopTextInput();
    }

    /// <summary>Enables the input method while a text field is being edited, and tells it the position of the caret.</summary>
    public void FollowTextField()
    {
        offered.EndFrame();
        if (input.TextArea == textArea) return;
        if (input.TextArea is not { } area) StopTextInput();
        else
        {
            if (textArea == null) Sdl.SDL_StartTextInput();
            Sdl.SDL_SetTextInputRect(new(area.X, screen.Height - area.Y - area.Height, area.Width, area.Height));
        }

        textArea = input.TextArea;
    }

    /// <summary>Disables the input method, which also discards its unfinished text.</summary>
    private void StopTextInput()
    {
        Sdl.SDL_StopTextInput();
        offered.Compose("");
        textArea = null;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Watch(nint data, Sdl.Event* what)
    {
        listener!.Take(*what);
        return 0;
    }

    private void Take(in Sdl.Event what)
    {
        switch (what.Kind)
        {
            case Sdl.EventKind.MouseMotion: input.TouchMove(Point(what)); break;
            case Sdl.EventKind.MouseButtonDown when what.Button == LeftButton: input.TouchDown(Point(what)); break;
            case Sdl.EventKind.MouseButtonUp when what.Button == LeftButton: input.TouchUp(Point(what)); break;
            case Sdl.EventKind.MouseWheel: input.TurnWheel(new(what.WheelX, what.WheelY)); break;
            case Sdl.EventKind.KeyDown when Keys.Find(what.KeyCode, what.KeyPlace) is not Key.None and var key:
                if (!offered.Holds(key)) input.KeyDown(key);
                break;
            case Sdl.EventKind.KeyUp when Keys.Find(what.KeyCode, what.KeyPlace) is not Key.None and var key: input.KeyUp(key); break;
            case Sdl.EventKind.TextInput: offered.Type(Text(what), IsCommand(Sdl.SDL_GetModState())); break;
            case Sdl.EventKind.TextEditing: Compose(Text(what), what.Start, what.Length); break;
            case Sdl.EventKind.LongTextEditing:
                Compose(Marshal.PtrToStringUTF8((nint)what.LongText) ?? "", what.LongStart, what.LongLength);
                // MonoGame ignores this event, so the text must be freed here.
                Sdl.SDL_free(what.LongText);
                break;
            case Sdl.EventKind.System when textArea != null && what.Message->Source == Sdl.SystemMessage.FromX && XKeys.IsPress(&what.Message->Event):
                offered.Offer(XKeys.EditingKey(&what.Message->Event));
                break;
            case Sdl.EventKind.Window: Take(what.Change); break;
        }
    }

    private void Take(Sdl.WindowChange change)
    {
        switch (change)
        {
            case Sdl.WindowChange.Minimised: application.ReportPause(true); break;
            case Sdl.WindowChange.Restored: application.ReportPause(false); break;
            case Sdl.WindowChange.FocusLost:
                input.LoseFocus();
                application.ReportFocusLost();
                break;
        }
    }

    /// <summary>Whether Control is held without Alt. Windows reports both for the AltGr key, which is used to type characters.</summary>
    private static bool IsCommand(Sdl.Modifiers held) => (held & Sdl.Modifiers.Control) != 0 && (held & Sdl.Modifiers.Alt) == 0;

    /// <summary>Passes an IME composition to the game, with the caret after the selected part.</summary>
    /// <param name="start">The start of the selected part, or -1 to place the caret at the end.</param>
    private void Compose(string text, int start, int length)
    {
        input.Compose(text, start < 0 ? text.Length : start + Math.Max(0, length));
        offered.Compose(text);
    }

    /// <summary>
    /// Returns the position of the mouse with y pointing up, from 0 in the bottom row of pixels to height - 1 in the top row.
    /// </summary>
    private Vector2 Point(in Sdl.Event what) => new(what.X, screen.Height - 1 - what.Y);

    private static string Text(in Sdl.Event what)
    {
        fixed (byte* text = what.Text) return Marshal.PtrToStringUTF8((nint)text) ?? "";
    }
}
