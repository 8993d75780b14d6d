using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

public sealed class UILoadingWindow : UIWindowBase, IStep
{
    /// <summary>Nobody knows how far a scene is before it is there. Until then the bar goes on towards this, ever more slowly.</summary>
    private const float LongestGuess = 0.9f;

    /// <summary>Shares of the bar, or of the way that is left, per second.</summary>
    private const float FillSpeed = 5, GuessSpeed = 2;

    /// <summary>A frame in which a whole scene was made counts as an ordinary one.</summary>
    private const float LongestFrame = 1 / 30f;

    public Image progressImage = null!;
    public OpenEffect fade = null!;

    private float goal;

    public bool IsFull => progressImage.FillAmount >= 1;

    /// <summary>From 0, where the bar begins anew, to 1, where it soon arrives.</summary>
    public void SetProgress(float progress)
    {
        goal = progress;
        if (progress <= 0) progressImage.FillAmount = 0;
    }

    public void Step()
    {
        // What lies behind is not seen, and not to be left.
        World.Service<Input>().Take(Key.Escape);
        var (now, time) = (progressImage.FillAmount, Math.Min(World.Clock.UnscaledDelta, LongestFrame));
        progressImage.FillAmount = goal >= 1 ? Math.Min(now + FillSpeed * time, 1) : now + (LongestGuess - now) * GuessSpeed * time;
    }
}
