using Brenmoor.System;
using Engine;
using Engine.UI;

namespace Brenmoor.Util;

/// <summary>Fades the whole screen to a colour and back, even while the game is paused. Inactive while nothing covers the screen.</summary>
public sealed class SimpleFader : MBSingleton<SimpleFader>, IStep
{
    public enum State { Idle, FadeOut, FadeOutComplete, FadeIn }

    public Image image = null!;
    private State state;
    private float elapsedTime, exponent, endTime;
    private Action? onDone;

    public Color FadeColor { get; set; } = Color.Black;

    /// <summary>The opacity of the colour, from 0 (transparent) to 1 (opaque).</summary>
    public float FadeLevel
    {
        set => image.Color = FadeColor.WithAlpha(value);
    }

    public bool IsFadeOutComplete => state == State.FadeOutComplete;

    public bool IsFadeInComplete => state == State.Idle;

    protected override void OnCreate() => CheckInstance();

    /// <summary>Gradually covers the screen with the colour.</summary>
    /// <param name="time">In seconds.</param>
    /// <param name="exponent">Below 1, the fade starts fast. Above 1, it ends fast.</param>
    public void FadeOut(float time, float exponent, Action? onDone) => Begin(State.FadeOut, time, exponent, onDone);

    /// <summary>Gradually uncovers the screen.</summary>
    /// <param name="time">In seconds.</param>
    /// <param name="exponent">Below 1, the fade ends fast. Above 1, it starts fast.</param>
    public void FadeIn(float time, float exponent, Action? onDone) => Begin(State.FadeIn, time, exponent, onDone);

    public void Step()
    {
        if (state is State.Idle or State.FadeOutComplete) return;
        elapsedTime += World.Clock.UnscaledDelta;
        var share = endTime <= 0 ? 1 : elapsedTime / endTime;
        if (share >= 1) End();
        else FadeLevel = MathF.Pow(state == State.FadeOut ? share : 1 - share, exponent);
    }

    private void Begin(State next, float time, float curve, Action? whenDone)
    {
        (state, elapsedTime, endTime, exponent, onDone) = (next, 0, time, curve, whenDone);
        Object.IsActive = true;
    }

    /// <summary>Ends a fade. Calls the callback last, because it may start the next fade.</summary>
    private void End()
    {
        var isCovered = state == State.FadeOut;
        state = isCovered ? State.FadeOutComplete : State.Idle;
        FadeLevel = isCovered ? 1 : 0;
        Object.IsActive = isCovered;
        onDone?.Invoke();
    }
}
