using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>Scrolls the banners automatically, and returns to the first banner after the last one.</summary>
public sealed class AutoScrollBanner : Component, IStep
{
    public RecyclingList scroller = null!;

    /// <summary>Seconds from the start of one scroll to the start of the next.</summary>
    public float autoScrollInterval = 4;

    /// <summary>The speed in canvas units per second.</summary>
    public float autoScrollSpeed = 100;

    /// <summary>The distance that the list scrolls before it snaps to the nearest banner, in canvas units.</summary>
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
