using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

public sealed class UILoadingWindow : UIWindowBase, IStep
{
    /// <summary>The fill amount that the bar approaches while the scene loads, because the real progress is unknown.</summary>
    private const float LongestGuess = 0.9f;

    /// <summary>
    /// How fast the bar fills, per second: FillSpeed is a fraction of the whole bar, GuessSpeed a fraction of the distance to LongestGuess.
    /// </summary>
    private const float FillSpeed = 5, GuessSpeed = 2;

    /// <summary>The longest frame time that is counted, in seconds. Keeps the bar from jumping after a frame that created a whole scene.</summary>
    private const float LongestFrame = 1 / 30f;

    public Image progressImage = null!;
    public OpenEffect fade = null!;

    private float goal;

    public bool IsFull => progressImage.FillAmount >= 1;

    /// <summary>Empties the bar if the argument is 0 (loading starts), or quickly fills it if the argument is 1 (loading has ended).</summary>
    public void SetProgress(float progress)
    {
        goal = progress;
        if (progress <= 0) progressImage.FillAmount = 0;
    }

    public void Step()
    {
        // Don't pass Escape on to the screen behind this window, because the player can't see that screen.
        World.Service<Input>().Take(Key.Escape);
        var (now, time) = (progressImage.FillAmount, Math.Min(World.Clock.UnscaledDelta, LongestFrame));
        progressImage.FillAmount = goal >= 1 ? Math.Min(now + FillSpeed * time, 1) : now + (LongestGuess - now) * GuessSpeed * time;
    }
}
