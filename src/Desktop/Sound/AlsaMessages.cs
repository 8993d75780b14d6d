using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Sound;

/// <summary>Silences Linux's sound library, which writes ten lines if there is no sound card. The game writes one line instead.</summary>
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
            // There is nothing to silence without the library.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
