using System.Numerics;

namespace Engine.UI;

/// <summary>Shows a part of its content. The player scrolls by dragging, by flicking or with the mouse wheel.</summary>
[Needs(typeof(Clip), typeof(TouchArea))]
public sealed partial class Scroll : Widget, IStep
{
    private Vector2 offset;
    private RectNode? content;

    /// <summary>The object that is scrolled, or null to use the first child.</summary>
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

    /// <summary>Whether the player can scroll. Code can always change the scroll position.</summary>
    public bool IsDraggable { get; set; } = true;

    /// <summary>The scroll thumb, which shows what part of the content is visible. It is hidden while everything is visible.</summary>
    public RectNode? Thumb { get; set; }

    /// <summary>The width of the strip beside the content that is reserved for the scroll thumb.</summary>
    public float Gutter { get; set; }

    /// <summary>Raised when the content has moved. Argument: the new <see cref="Position"/>.</summary>
    public ValueEvent<Vector2> OnValueChanged { get; } = new();

    public Vector2 ViewSize => Rect.Size;

    /// <summary>The <see cref="Offset"/> at the end of the content: the part of its size that doesn't fit into the view.</summary>
    public Vector2 Room => Content == null ? Vector2.Zero : Vector2.Max(Vector2.Zero, Content.Size - Rect.Size);

    /// <summary>How far the content has been scrolled to the right and down, in canvas units.</summary>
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

    /// <summary>The normalised scroll position, from (0, 0) at the bottom left to (1, 1) at the top right.</summary>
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
            // Arrange the content first, because its size must include objects that were just added.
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
        // Don't use the first child for a recycling list, because the list creates its own content.
        if (content == null && GetComponent<RecyclingList>() == null && Object.Children.Count > 0) content = Object.Children[0].Rect;
        TakeContent();
    }

    /// <summary>
    /// Places the content at the top left. The content can be longer than the view on the scroll axis. On the other axis, it fills the view
    /// except for the <see cref="Gutter"/>. A centred grid fills the whole view, because the gutter would push its cells to the left.
    /// </summary>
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
        var gutter = Content.GetComponent<Grid>()?.Align == Align.Center ? 0 : Gutter;
        if (!IsHorizontal) Content.Width = Rect.Width - gutter;
        if (!IsVertical) Content.Height = Rect.Height - gutter;
        Place();
    }

    /// <summary>
    /// Scrolls only as far as necessary to show the whole object, so that an object that the player has just tapped hardly moves.
    /// </summary>
    public void Reveal(RectNode part)
    {
        Content?.Object.Rebuild();
        var (min, max) = (ToOwn(part, part.Min), ToOwn(part, part.Max));
        var missing = Vector2.Max(Vector2.Zero, max - Rect.Max) - Vector2.Max(Vector2.Zero, Rect.Min - min);
        StandAt(Vector2.Clamp(offset + missing with { Y = -missing.Y }, Vector2.Zero, Room));
    }

    private Vector2 ToOwn(RectNode part, Vector2 corner) => Object.ToLocal(Vector2.Transform(corner, part.Object.ToWorld));

    /// <summary>Scrolls to this offset immediately, and stops any movement that a flick has started.</summary>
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
