/*
 * Turns pointer positions and arrow keys into a share of the track's width. Both go through the
 * Value setter, which clamps the share and, only if it differs, redraws and raises OnValueChanged.
 * A value set before creation is stored without an event and drawn by OnCreate.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>A control for a value from 0 to 1, which the player sets by dragging along a track.</summary>
[Needs(typeof(TouchArea))]
public sealed class Slider : Widget, IPointerDown, IDraggable, ISelectable
{
    private const float KeyStep = 0.05f;
    private float value;

    public float Value
    {
        get => value;
        set
        {
            value = Clamp(value);
            if (this.value == value) return;
            this.value = value;
            if (!IsCreated) return;
            Show();
            OnValueChanged.Invoke(value);
        }
    }

    public bool IsInteractable { get; set; } = true;

    /// <summary>The filled part of the track, whose length shows the value.</summary>
    public RectNode? Filled { get; set; }

    public RectNode? Knob { get; set; }

    public ValueEvent<float> OnValueChanged { get; } = new();

    public bool CanDrag => IsInteractable;

    public bool CanSelect => IsInteractable;

    public void OnPointerDown(PointerEvent pointer) => Follow(pointer);

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    public bool OnStroke(in Stroke stroke)
    {
        if (stroke.Key is not (Key.Left or Key.Right)) return false;
        Value += stroke.Key == Key.Right ? KeyStep : -KeyStep;
        return true;
    }

    protected internal override void OnCreate() => Show();

    private void Follow(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        var point = Object.ToLocal(new Vector2(pointer.WorldPosition.X, pointer.WorldPosition.Y));
        // With Rect.Min.X at -100 and a width of 200, a pointer at 50 gives 150 / 200 = 0.75.
        // Beyond the ends, the setter clamps.
        Value = (point.X - Rect.Min.X) / Rect.Width;
    }

    /// <summary>
    /// A track without width can give 0 / 0, which is NaN. Math.Clamp would pass it on, and since
    /// NaN never equals itself, the setter would see a change each time.
    /// </summary>
    private static float Clamp(float share) => float.IsNaN(share) ? 0 : Math.Clamp(share, 0, 1);

    private void Show()
    {
        Filled?.Stretch(Vector2.Zero, new(value, 1));
        if (Knob == null) return;
        Knob.SetAnchors(new(value, 0.5f), new(value, 0.5f));
        Knob.AnchoredPosition = Vector2.Zero;
    }
}
