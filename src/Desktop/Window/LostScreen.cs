using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Window;

/// <summary>When the X server goes, its library ends the program with exit code 1 and a message of its own: this one is plainer.</summary>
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
            // Then the screen is another system's.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Report(nint display)
    {
        Console.Error.WriteLine("The screen is gone; the game ends.");
        return 0;
    }
}
