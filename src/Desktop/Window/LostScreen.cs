using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Window;

/// <summary>
/// Reports that the X server is gone, because the X library's own message is hard to understand. The library then ends the program with
/// exit code 1.
/// </summary>
internal static unsafe partial class LostScreen
{
    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    public static void Watch()
    {
        try
        {
            _ = XSetIOErrorHandler(&Report);
        }
        catch (DllNotFoundException)
        {
            // Nothing to watch, because the screen doesn't belong to an X server.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Report(nint display)
    {
        Console.Error.WriteLine("The screen is gone; the game ends.");
        return 0;
    }
}
