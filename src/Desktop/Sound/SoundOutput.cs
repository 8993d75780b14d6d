using Engine;

namespace Karvex.Desktop.Sound;

/// <summary>Sends the mixed sound to the sound device. Runs on its own thread, so that slow frames don't interrupt the sound.</summary>
internal sealed unsafe class SoundOutput
{
    // The number of buffers and their length in samples. Together, they delay sounds by up to 100 ms, but prevent gaps on a busy machine.
    private const int Portions = 8, PortionLength = 512;
    private const int MillisecondsBetweenTries = 2000;

    private readonly SoundMix mix;
    private readonly short[] samples = new short[PortionLength * 2];
    private nint device, context;
    private uint source;

    private SoundOutput(SoundMix mix) => this.mix = mix;

    /// <summary>
    /// Starts the output, which runs until the process ends. Without a sound device, the output waits until there is one. Does nothing if the sound
    /// library is missing.
    /// </summary>
    public static void Start(SoundMix mix)
    {
        if (OperatingSystem.IsLinux()) AlsaMessages.SwitchOff();
        var output = new SoundOutput(mix);
        try
        {
            if (!output.TryConnect()) Log.Warning("No sound device was found: the game is silent until there is one.");
        }
        catch (DllNotFoundException)
        {
            Log.Warning("The sound library OpenAL can't be loaded: the game is silent.");
            return;
        }

        new Thread(output.Run) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal }.Start();
    }

    private void Run()
    {
        while (true)
        {
            while (device == 0 && !TryConnect()) Thread.Sleep(MillisecondsBetweenTries);
            mix.IsHeard = true;
            while (IsConnected())
                if (!TryRefill()) Thread.Sleep(2);
            // The device is gone, for example because the headphones were unplugged or the sound server has restarted.
            mix.IsHeard = false;
            Disconnect();
        }
    }

    private bool IsConnected()
    {
        OpenAL.alcGetIntegerv(device, OpenAL.Connected, 1, out var isConnected);
        return isConnected != 0;
    }

    private bool TryConnect()
    {
        device = OpenAL.alcOpenDevice(null);
        if (device == 0) return false;
        context = OpenAL.alcCreateContext(device, null);
        OpenAL.alcMakeContextCurrent(context);
        OpenAL.alGenSources(1, out source);
        var buffers = stackalloc uint[Portions];
        OpenAL.alGenBuffers(Portions, buffers);
        for (var i = 0; i < Portions; i++) Queue(buffers[i]);
        OpenAL.alSourcePlay(source);
        return true;
    }

    private void Disconnect()
    {
        OpenAL.alcMakeContextCurrent(0);
        OpenAL.alcDestroyContext(context);
        OpenAL.alcCloseDevice(device);
        device = 0;
    }

    private bool TryRefill()
    {
        OpenAL.alGetSourcei(source, OpenAL.BuffersProcessed, out var free);
        if (free == 0) return false;
        OpenAL.alSourceUnqueueBuffers(source, 1, out var buffer);
        Queue(buffer);
        // The source stops if all buffers have been played before this thread refills them. Restart it in that case.
        OpenAL.alGetSourcei(source, OpenAL.SourceState, out var state);
        if (state != OpenAL.Playing) OpenAL.alSourcePlay(source);
        return true;
    }

    private void Queue(uint buffer)
    {
        mix.Render(samples);
        fixed (short* data = samples) OpenAL.alBufferData(buffer, OpenAL.Stereo16, data, samples.Length * sizeof(short), SoundMix.Rate);
        OpenAL.alSourceQueueBuffers(source, 1, buffer);
    }
}
