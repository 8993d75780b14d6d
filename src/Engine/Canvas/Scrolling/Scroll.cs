using System.Numerics;

namespace Engine.UI;

/// <summary>Shows a part of its content, which is dragged, thrown and turned by the wheel.</summary>
[Needs(typeof(Clip), typeof(TouchArea))]
public sealed partial class Scroll : Widget, IStep
{
    private Vector2 offset;
    private RectNode? content;

    /// <summary>None for the first child.</summary>
    public RectNode? Content
    {
        get => content;
        set
        {
            content = value;
            if (IsCreated) TakeContent();
        }
    }

    public bool IsVertical { get; set; } = true;

    public bool IsHorizontal { get; set; }

    /// <summary>Off: nobody can drag, but code can still move the content.</summary>
    public bool IsDraggable { get; set; } = true;

    /// <summary>Shows how much of the content is seen, and where; hidden while all of it is.</summary>
    public RectNode? Thumb { get; set; }

    /// <summary>Room beside the content, where the thumb covers nothing.</summary>
    public float Gutter { get; set; }

    /// <summary>Tells the normalised position.</summary>
    public ValueEvent<Vector2> OnValueChanged { get; } = new();

    public Vector2 ViewSize => Rect.Size;

    /// <summary>How far the content can go.</summary>
    public Vector2 Room => Content == null ? Vector2.Zero : Vector2.Max(Vector2.Zero, Content.Size - Rect.Size);

    /// <summary>From the start, in canvas units: to the right and down.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            if (float.IsNaN(value.X) || float.IsNaN(value.Y) || value == offset) return;
            offset = value;
            Place();
            if (IsCreated) OnValueChanged.Invoke(Position);
        }
    }

    /// <summary>(1, 1) is the right end and the top, (0, 0) the left end and the bottom.</summary>
    public Vector2 Position
    {
        get
        {
            var room = Room;
            return new(room.X > 0 ? offset.X / room.X : 0, room.Y > 0 ? 1 - offset.Y / room.Y : 1);
        }
        set
        {
            if (float.IsNaN(value.X) || float.IsNaN(value.Y)) return;
            // What was put in just before counts already.
            Content?.Object.Rebuild();
            StandAt(new(Math.Clamp(value.X, 0, 1) * Room.X, (1 - Math.Clamp(value.Y, 0, 1)) * Room.Y));
        }
    }

    public float VerticalPosition
    {
        get => Position.Y;
        set => Position = Position with { Y = value };
    }

    public float HorizontalPosition
    {
        get => Position.X;
        set => Position = Position with { X = value };
    }

    protected internal override void OnCreate()
    {
        // A recycling list brings its own.
        if (content == null && GetComponent<RecyclingList>() == null && Object.Children.Count > 0) content = Object.Children[0].Rect;
        TakeContent();
    }

    /// <summary>The content starts at the top left and fills the view across the way it moves.</summary>
    private void TakeContent()
    {
        if (Content == null) return;
        foreach (var component in Content.Object.Components)
        {
            if (component is Grid grid) (grid.FitsHeight, grid.FitsWidth) = (IsVertical, IsHorizontal);
            if (component is Stack stack) stack.Fits = true;
        }

        Content.Pivot = new(0, 1);
        Content.SetAnchors(new(0, IsVertical ? 1 : 0), new(IsHorizontal ? 0 : 1, 1));
        if (!IsHorizontal) Content.Width = Rect.Width - Gutter;
        if (!IsVertical) Content.Height = Rect.Height - Gutter;
        Place();
    }

    /// <summary>Moves no further than it takes to see all of a part of the content: whoever has just touched it finds it where it was.</summary>
    public void Reveal(RectNode part)
    {
        Content?.Object.Rebuild();
        var (min, max) = (ToOwn(part, part.Min), ToOwn(part, part.Max));
        var missing = Vector2.Max(Vector2.Zero, max - Rect.Max) - Vector2.Max(Vector2.Zero, Rect.Min - min);
        StandAt(Vector2.Clamp(offset + missing with { Y = -missing.Y }, Vector2.Zero, Room));
    }

    private Vector2 ToOwn(RectNode part, Vector2 corner) => Object.ToLocal(Vector2.Transform(corner, part.Object.ToWorld));

    /// <summary>Stands still there, without gliding on.</summary>
    internal void StandAt(Vector2 to)
    {
        speed = Vector2.Zero;
        Offset = to;
    }

    private void Place()
    {
        if (Content == null) return;
        Content.AnchoredPosition = new(-offset.X, offset.Y);
    }
}
