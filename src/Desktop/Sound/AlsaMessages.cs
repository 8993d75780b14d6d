using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Sound;

/// <summary>Suppresses the messages of the Linux sound library, because the game itself logs a missing sound card.</summary>
internal static unsafe partial class AlsaMessages
{
    [LibraryImport("libasound.so.2")]
    private static partial int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<void> handler);

    public static void SwitchOff()
    {
        try
        {
            _ = snd_lib_error_set_handler(&Ignore);
        }
        catch (DllNotFoundException)
        {
            // Ignore the error, because without the library there are no messages to suppress.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
