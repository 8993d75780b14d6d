/*
 * Binds the native OpenAL functions with which SoundOutput streams sound. A device must be opened,
 * given a context and that context made current before the al functions work, because these act on
 * the current context, while the alc functions are told their device or context. Closing goes the
 * other way: detach the context, destroy it, then close the device.
 */
using System.Runtime.InteropServices;

namespace Karvex.Desktop.Sound;

internal static unsafe partial class OpenAL
{
    private const string Library = NativeFiles.OpenAL;

    public const int Stereo16 = 0x1103;
    /// <summary>
    /// SourceState and BuffersProcessed are questions for alGetSourcei; Playing is a possible
    /// answer to the first.
    /// </summary>
    public const int SourceState = 0x1010, Playing = 0x1012, BuffersProcessed = 0x1016;
    public const int Connected = 0x313;

    [LibraryImport(Library)] internal static partial nint alcOpenDevice(byte* name);
    [LibraryImport(Library)] internal static partial nint alcCreateContext(nint device, int* attributes);
    [LibraryImport(Library)] internal static partial byte alcMakeContextCurrent(nint context);
    [LibraryImport(Library)] internal static partial void alcDestroyContext(nint context);
    [LibraryImport(Library)] internal static partial byte alcCloseDevice(nint device);
    [LibraryImport(Library)] internal static partial void alcGetIntegerv(nint device, int what, int size, out int value);
    [LibraryImport(Library)] internal static partial void alGenSources(int count, out uint source);
    [LibraryImport(Library)] internal static partial void alGenBuffers(int count, uint* buffers);
    /// <summary>
    /// The size counts bytes, not samples: the 1024 shorts of SoundOutput are 2048 bytes.
    /// </summary>
    [LibraryImport(Library)] internal static partial void alBufferData(uint buffer, int form, short* data, int bytes, int rate);
    [LibraryImport(Library)] internal static partial void alSourceQueueBuffers(uint source, int count, in uint buffer);
    [LibraryImport(Library)] internal static partial void alSourceUnqueueBuffers(uint source, int count, out uint buffer);
    [LibraryImport(Library)] internal static partial void alGetSourcei(uint source, int what, out int value);
    [LibraryImport(Library)] internal static partial void alSourcePlay(uint source);
}
