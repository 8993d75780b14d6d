using Engine;

namespace Karvex.Desktop.Sound;

/// <summary>Carries the mix to the sound device, on a thread of its own, so that a slow frame is not heard.</summary>
internal sealed unsafe class SoundOutput
{
    // Four portions of about 12 ms: what is heard is at most 50 ms old.
    private const int Portions = 4, PortionLength = 512;
    private const int MillisecondsBetweenTries = 2000;

    private readonly SoundMix mix;
    private readonly Thread thread;
    private readonly short[] samples = new short[PortionLength * 2];
    private nint device, context;
    private uint source;

    private SoundOutput(SoundMix mix)
    {
        this.mix = mix;
        thread = new Thread(Run) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal };
    }

    /// <summary>Until the process ends. A machine that cannot play sound runs the game in silence.</summary>
    public static void Start(SoundMix mix)
    {
        if (OperatingSystem.IsLinux()) AlsaMessages.SwitchOff();
        var output = new SoundOutput(mix);
        if (!output.TryConnect())
        {
            Log.Warning("No sound device was found: the game is silent.");
            return;
        }

        mix.IsHeard = true;
        output.thread.Start();
    }

    private void Run()
    {
        while (true)
        {
            OpenAL.alcGetIntegerv(device, OpenAL.Connected, 1, out var isConnected);
            if (isConnected == 0) Reconnect();
            else if (!TryRefill()) Thread.Sleep(2);
        }
    }

    /// <summary>Headphones were pulled out, or a sound server has restarted.</summary>
    private void Reconnect()
    {
        Disconnect();
        while (!TryConnect()) Thread.Sleep(MillisecondsBetweenTries);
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
        if (device == 0) return;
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
        // It stops by itself when this thread was late and everything queued has been heard.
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
