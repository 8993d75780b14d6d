using System.Numerics;

namespace Engine.UI;

public sealed partial class Scroll : IDraggable, IWheelTarget
{
    private const float WheelStep = 120;

    /// <summary>The fraction of the scroll speed that is left one second after the player has released the content.</summary>
    private const float Glide = 0.08f;

    /// <summary>The fraction of the finger's speed that the content keeps when the finger releases it.</summary>
    private const float Throw = 0.82f;

    /// <summary>After this time, in seconds, a finger movement counts only half as much in the average speed of the finger.</summary>
    private const float SpeedHalfLife = 0.0145f;

    /// <summary>The time in which the speed halves while the finger rests on the content, in seconds.</summary>
    private const float RestTime = 0.11f;

    /// <summary>The time constant with which the content springs back after it was pulled past its end, in seconds.</summary>
    private const float SpringTime = 0.12f;

    private Vector2 speed;
    private bool isHeld, isPulled;

    public bool CanDrag => IsDraggable && Enabled;

    public void OnGrabbed() => speed = Vector2.Zero;

    public void OnDragBegin(PointerEvent pointer) => isHeld = true;

    public void OnDrag(PointerEvent pointer)
    {
        var units = pointer.WorldMovement / new Vector2(Object.Scale.X, Object.Scale.Y);
        var step = new Vector2(IsHorizontal ? -units.X : 0, IsVertical ? units.Y : 0);
        // If the content was dragged past its end, it moves at only half the finger's speed.
        if (Overshoot(offset) != Vector2.Zero) step /= 2;
        Offset += step;
        var delta = Math.Max(World.Clock.UnscaledDelta, 0.001f);
        speed = Vector2.Lerp(step / delta * Throw, speed, float.Exp2(-delta / SpeedHalfLife));
        isPulled = true;
    }

    public void OnDragEnd(PointerEvent pointer) => isHeld = false;

    public void OnWheel(Vector2 notches)
    {
        if (!CanDrag) return;
        var way = IsVertical ? new Vector2(0, -notches.Y) : new(notches.X - notches.Y, 0);
        speed = Vector2.Zero;
        Offset = Vector2.Clamp(offset + way * WheelStep, Vector2.Zero, Room);
    }

    public void Step()
    {
        ShowThumb();
        var (delta, over) = (World.Clock.UnscaledDelta, Overshoot(offset));
        if (isHeld)
        {
            if (!isPulled) speed *= float.Exp2(-delta / RestTime);
            isPulled = false;
            return;
        }

        if (over != Vector2.Zero)
        {
            speed = Vector2.Zero;
            Offset = over.Length() < 0.5f ? offset - over : offset - over * Math.Min(1, delta / SpringTime);
        }
        else if (speed != Vector2.Zero)
        {
            var before = speed;
            speed = speed.Length() < 10 ? Vector2.Zero : speed * MathF.Pow(Glide, delta);
            Offset += (before + speed) / 2 * delta;
        }
    }

    private Vector2 Overshoot(Vector2 at) => at - Vector2.Clamp(at, Vector2.Zero, Room);

    private void ShowThumb()
    {
        if (Thumb == null || Content == null) return;
        var (axis, room) = (IsVertical ? 1 : 0, Room);
        var isNeeded = room[axis] > 1;
        Thumb.Object.IsActive = isNeeded;
        if (!isNeeded) return;
        var (size, share) = (Rect.Size[axis] / Content.Size[axis], Math.Clamp(offset[axis] / room[axis], 0, 1));
        var start = share * (1 - size);
        if (IsVertical) Thumb.Stretch(new(0, 1 - start - size), new(1, 1 - start));
        else Thumb.Stretch(new(start, 0), new(start + size, 1));
    }
}
