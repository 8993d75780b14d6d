using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Sound;

/// <summary>Linux's sound library writes ten lines to the console when there is no sound card; we say it in one.</summary>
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
            // Then it writes nothing either.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
