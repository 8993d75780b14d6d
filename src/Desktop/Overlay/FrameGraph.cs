/*
 * Keeps the durations of the last 240 frames in a ring and draws them as bars. Add must be called
 * once per frame: it measures the time since its previous call, overwrites the oldest entry and
 * moves the position on. Newest, Longest and Build read the same ring.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Desktop.Overlay;

/// <summary>Shows how long each recent frame took, as a bar that is red if garbage was collected.</summary>
public sealed class FrameGraph : Graphic
{
    private const int Count = 240;
    /// <summary>
    /// A frame of 50 ms or more fills the height, and one of 25 ms fills half.
    /// </summary>
    private const float FullHeight = 1 / 20f; // In seconds.

    private static readonly Sprite Dot = new("dot", new Texture("dot", 1, 1, () => [255, 255, 255, 255]), 0, 0, 1, 1);
    private readonly (float Seconds, bool Collected)[] frames = new (float, bool)[Count];
    private long last = Stopwatch.GetTimestamp();
    /// <summary>
    /// The position is the next entry to write, which is also the oldest.
    /// </summary>
    private int at, collections;

    /// <summary>
    /// Adding Count avoids a negative index: at position 0 the newest entry is 239.
    /// </summary>
    public float Newest => frames[(at + Count - 1) % Count].Seconds;

    public float Longest => frames.Max(frame => frame.Seconds);

    /// <summary>
    /// Changes with each Add, which marks the bars as outdated.
    /// </summary>
    protected override int ContentVersion => at;

    public void Add()
    {
        var (now, collected) = (Stopwatch.GetTimestamp(), GC.CollectionCount(0));
        frames[at] = ((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds, collected != collections);
        (last, collections, at) = (now, collected, (at + 1) % Count);
    }

    protected override void Build(Mesh mesh)
    {
        mesh.Add(Dot.Texture, Vector2.Zero, Vector2.One, Rect.Min, Rect.Max, Color.Black.WithAlpha(0.6f).Packed);
        var width = Rect.Width / Count;
        for (var i = 0; i < Count; i++)
        {
            // Starting at the oldest entry puts the newest at the right edge.
            var (seconds, collected) = frames[(at + i) % Count];
            var corner = Rect.Min + new Vector2(i * width, 0);
            var size = new Vector2(width, Rect.Height * Math.Min(1, seconds / FullHeight));
            mesh.Add(Dot.Texture, Vector2.Zero, Vector2.One, corner, corner + size, (collected ? Red : Green).Packed);
        }
    }

    private static Color Red => new(1, 0.2f, 0.2f);

    private static Color Green => new(0.3f, 0.9f, 0.4f);
}
