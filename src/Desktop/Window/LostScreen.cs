using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Window;

/// <summary>Handles errors of the X server, because the X library would end the program without a clear message.</summary>
internal static unsafe partial class LostScreen
{
    /// <summary>The error handler that <see cref="IgnoreErrors"/> has replaced.</summary>
    private static nint usualHandler;

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(nint handler);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    /// <summary>
    /// Ignores errors until <see cref="Watch"/> is called. If the graphics driver doesn't work, opening the window then throws an exception instead
    /// of ending the program.
    /// </summary>
    public static void IgnoreErrors()
    {
        try
        {
            usualHandler = XSetErrorHandler((nint)(delegate* unmanaged[Cdecl]<nint, nint, int>)&Ignore);
        }
        catch (DllNotFoundException)
        {
            // Ignore the error, because without the X library there is no X server.
        }
    }

    /// <summary>
    /// Logs a clear message when the connection to the X server is lost. The X library then ends the program with exit code 1.
    /// </summary>
    public static void Watch()
    {
        try
        {
            _ = XSetErrorHandler(usualHandler);
            _ = XSetIOErrorHandler(&Report);
        }
        catch (DllNotFoundException)
        {
            // Ignore the error, because without the X library there is no X server to watch.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Report(nint display)
    {
        Console.Error.WriteLine("The connection to the screen is lost, so the game ends.");
        return 0;
    }
}
