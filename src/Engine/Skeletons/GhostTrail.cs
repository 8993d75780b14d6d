using System.Buffers;
using System.Numerics;

namespace Engine;

/// <summary>Makes a moving skeleton leave a trail of afterimages, which fade out.</summary>
[Needs(typeof(SkeletonPlayer), typeof(SkeletonRenderer))]
public sealed class GhostTrail : Component, IStep, IDrawable
{
    private const int Copies = 6;
    private readonly Ghost[] ghosts = new Ghost[Copies];

    /// <summary>
    /// The pictures that make up the afterimages, grouped by afterimage. The array comes from a pool, because few skeletons have a trail at
    /// the same time.
    /// </summary>
    private SlotPicture[]? pictures;
    private SkeletonPlayer player = null!;
    private SkeletonRenderer renderer = null!;
    private float sinceLast;
    private int next;

    /// <summary>The time between two afterimages, in seconds.</summary>
    public float Interval { get; set; } = 0.05f;

    /// <summary>The time that an afterimage takes to fade out, in seconds.</summary>
    public float FadeTime { get; set; } = 0.3f;

    public Color Color { get; set; } = new(0.6f, 0.8f, 1, 0.5f);

    public SortingLayer SortingLayer => renderer.SortingLayer;

    public int SortingOrder => renderer.SortingOrder - 1;

    protected internal override void OnCreate()
    {
        player = GetComponent<SkeletonPlayer>()!;
        renderer = GetComponent<SkeletonRenderer>()!;
    }

    protected internal override void OnEnabled()
    {
        for (var i = 0; i < Copies; i++) ghosts[i].Age = float.MaxValue;
        sinceLast = Interval;
    }

    protected internal override void OnDisabled()
    {
        if (pictures != null) ArrayPool<SlotPicture>.Shared.Return(pictures, clearArray: true);
        pictures = null;
    }

    public void Step()
    {
        var delta = World.Clock.Delta;
        for (var i = 0; i < Copies; i++) ghosts[i].Age += delta;
        sinceLast += delta;
        if (sinceLast < Interval || player.Pose() is not { } skeleton) return;
        sinceLast = 0;
        pictures ??= ArrayPool<SlotPicture>.Shared.Rent(Copies * skeleton.DrawOrder.Length);
        ghosts[next].Take(skeleton, PicturesOf(next), Object.ToWorld);
        next = (next + 1) % Copies;
    }

    public void Draw(Painter painter)
    {
        for (var i = 0; i < Copies; i++)
        {
            // Draw from the oldest to the newest afterimage.
            var index = (next + i) % Copies;
            ref var ghost = ref ghosts[index];
            if (ghost.Age < FadeTime) ghost.Draw(painter, PicturesOf(index), Color.WithAlpha(Color.A * (1 - ghost.Age / FadeTime)).Packed);
        }
    }

    private Span<SlotPicture> PicturesOf(int ghost) => pictures.AsSpan(pictures!.Length / Copies * ghost, pictures.Length / Copies);

    private struct Ghost
    {
        private int count;
        private Matrix3x2 place;

        public float Age;

        public void Take(Skeleton skeleton, Span<SlotPicture> pictures, in Matrix3x2 toWorld)
        {
            (count, place, Age) = (0, toWorld, 0);
            foreach (var slot in skeleton.DrawOrder)
                if (count < pictures.Length && skeleton.PictureOf(slot, Color.White) is { } picture) pictures[count++] = picture;
        }

        public readonly void Draw(Painter painter, ReadOnlySpan<SlotPicture> pictures, uint color)
        {
            for (var i = 0; i < count; i++) pictures[i].Draw(painter, place, color);
        }
    }
}
