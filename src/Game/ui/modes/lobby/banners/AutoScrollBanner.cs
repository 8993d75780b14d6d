using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>Moves the banners on by themselves; after the last one they begin anew.</summary>
public sealed class AutoScrollBanner : Component, IStep
{
    public RecyclingList scroller = null!;

    /// <summary>Seconds from one start to the next.</summary>
    public float autoScrollInterval = 4;

    /// <summary>Canvas units a second.</summary>
    public float autoScrollSpeed = 100;

    /// <summary>Canvas units of one glide, after which the nearest banner takes its place.</summary>
    public float autoScrollMaxDistance = 200;

    private bool isAutoScrolling;
    private float autoScrollDistance;

    protected override void OnStart()
    {
        scroller.ScrollPosition = 0;
        CallLater(nameof(StartAutoScroll), autoScrollInterval, autoScrollInterval);
    }

    public void StartAutoScroll()
    {
        autoScrollDistance = 0;
        var isAtEnd = scroller.ScrollPosition >= 1;
        if (isAtEnd) scroller.ScrollPosition = 0;
        isAutoScrolling = !isAtEnd;
    }

    public void Step()
    {
        if (!isAutoScrolling) return;
        var step = World.Clock.Delta * autoScrollSpeed;
        autoScrollDistance += step;
        var scroll = scroller.Scroll;
        scroll.Offset = scroll.Offset with { X = Math.Min(scroll.Offset.X + step, scroll.Room.X) };
        if (autoScrollDistance < autoScrollMaxDistance) return;
        isAutoScrolling = false;
        scroller.Snap();
    }
}
