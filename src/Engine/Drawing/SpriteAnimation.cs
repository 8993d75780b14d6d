/*
 * Derives the frame from the elapsed time, which Play resets and Step advances by the clock's
 * delta, so the playing speed doesn't depend on the step rate.
 */
namespace Engine;

/// <summary>Shows a series of sprites on the <see cref="SpriteRenderer"/> of the same object.</summary>
public sealed class SpriteAnimation : Component, IStep
{
    private float time;

    public List<Sprite> Frames { get; set; } = [];
    public float FramesPerSecond { get; set; } = 15;
    public bool Loops { get; set; }
    public bool IsPlaying { get; private set; }

    protected internal override void OnEnabled() => Play();

    public void Play()
    {
        time = 0;
        IsPlaying = Frames.Count > 0;
        Show();
    }

    public void Step()
    {
        if (!IsPlaying) return;
        time += World.Clock.Delta;
        // Show still runs after this, so a long step that skips frames ends on the last one.
        if (!Loops && time * FramesPerSecond >= Frames.Count) IsPlaying = false;
        Show();
    }

    private void Show()
    {
        if (Frames.Count == 0 || GetComponent<SpriteRenderer>() is not { } renderer) return;
        var index = (int)(time * FramesPerSecond);
        // With 5 frames, index 7 shows frame 2 in a loop, otherwise frame 4.
        renderer.Sprite = Frames[Loops ? index % Frames.Count : Math.Min(index, Frames.Count - 1)];
    }
}
