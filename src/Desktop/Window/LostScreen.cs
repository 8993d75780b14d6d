using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Window;

/// <summary>
/// Logs a clear message when the connection to the X server is lost. The X library then ends the program with exit code 1.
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
            // Ignore the error, because without the X library there is no X server to watch.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Report(nint display)
    {
        Console.Error.WriteLine("The connection to the screen is lost, so the game ends.");
        return 0;
    }
}
