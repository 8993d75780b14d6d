using System.Reflection;
using System.Runtime.InteropServices;

namespace Karvex.Desktop;

/// <summary>
/// Finds the native libraries that are installed together with MonoGame, so that the program and MonoGame use the same files.
/// </summary>
internal static class NativeFiles
{
    public const string Sdl = "SDL2", OpenAL = "OpenAL";

    public static void Register() => NativeLibrary.SetDllImportResolver(typeof(NativeFiles).Assembly, Find);

    private static nint Find(string name, Assembly assembly, DllImportSearchPath? path)
    {
        var file = name switch
        {
            Sdl when OperatingSystem.IsWindows() => "SDL2.dll",
            Sdl when OperatingSystem.IsMacOS() => "libSDL2-2.0.0.dylib",
            Sdl => "libSDL2-2.0.so.0",
            OpenAL when OperatingSystem.IsWindows() => "openal.dll",
            OpenAL when OperatingSystem.IsMacOS() => "libopenal.dylib",
            OpenAL => "libopenal.so",
            _ => null,
        };
        return file == null ? 0 : NativeLibrary.Load(file, assembly, path);
    }
}
