using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.UI;

/// <summary>What has only just come is not pressed: whoever clicks, or hammers a key, means what was there before, and the new may cost something.</summary>
public sealed partial class CanvasInput
{
    /// <summary>Seconds that a control must have been in sight.</summary>
    private const double Glance = 0.5;

    /// <summary>In seconds: a press that comes sooner at the same place is the second half of a double click.</summary>
    private const double DoubleClickTime = 0.3;

    /// <summary>Seconds between two taps of somebody who taps through something.</summary>
    private const double SlowTap = 0.7;

    /// <summary>The same for somebody who takes his time, but does not look any more.</summary>
    private const double EasyTap = 1.2;

    /// <summary>Until when nobody can have meant it. Weak: windows go with their scene, and not all of them are ever pressed.</summary>
    private readonly ConditionalWeakTable<SceneObject, StrongBox<double>> awaitingPause = [];

    private double restsUntil; // By the world's unscaled time.
    private bool restsUntilPause;
    private PressNote lastPress = new(default, double.NegativeInfinity, null);

    /// <summary>When the hand has begun to tap where it is, without a pause since then, and what has listened to it first.</summary>
    private (double Time, SceneObject? On) tapping;

    /// <summary>Something has come that must be seen first.</summary>
    public bool IsResting => world.Clock.UnscaledTime < restsUntil;

    /// <summary>Presses reach nothing for a moment: after something that is tapped through, the last tap is one too many.</summary>
    /// <param name="seconds">Until that moment begins.</param>
    /// <param name="untilPause">It begins anew with every tap at about the same place, and ends with one elsewhere: for what would cost something.</param>
    public void Rest(double seconds = 0, bool untilPause = false) =>
        (restsUntil, restsUntilPause) = (world.Clock.UnscaledTime + seconds + SlowTap, untilPause);

    /// <summary>
    /// To press it, or what is in it, costs something, and it lies where something else is tapped away: a hand that taps on at the same place does
    /// not press it before it has paused. The first press that counts ends this, for all of it; nothing else on the screen waits.
    /// </summary>
    /// <param name="isInPlaceOfAnother">It has come just where something else could be pressed, which a tap may still be meant for.</param>
    public void AwaitPause(SceneObject costly, bool isInPlaceOfAnother = false) =>
        awaitingPause.AddOrUpdate(costly, new(world.Clock.UnscaledTime + (isInPlaceOfAnother ? Glance : 0)));

    private void FollowHand(in PressNote press, in PressNote before)
    {
        var tapsOn = IsNear(press, before) && press.Time - before.Time < EasyTap;
        tapping = tapsOn ? (tapping.Time, tapping.On ?? press.On) : (press.Time, press.On);
    }

    /// <summary>
    /// To be asked last, for a press that counts. Whoever has gone to another place means what is there, also when the first press has come too early.
    /// </summary>
    private bool IsOneTooMany(in PressNote press)
    {
        for (var node = press.On; node != null; node = node.Parent)
        {
            if (!awaitingPause.TryGetValue(node, out var since)) continue;
            if (press.Time > tapping.Time && (tapping.Time < since.Value || tapping.On != null && !IsAround(node, tapping.On))) return true;
            awaitingPause.Remove(node);
        }

        return false;
    }

    /// <summary>A hand in a hurry slips further than usual.</summary>
    private bool IsNear(in PressNote press, in PressNote before) => Vector2.Distance(press.At, before.At) < 3 * Reach;

    private bool IsUnseen(Control control) => world.Clock.UnscaledTime - control.ShownSince < Glance;

    private void PassOver(in PressNote press, in PressNote before)
    {
        if (!restsUntilPause) return;
        // Whoever has moved to another place means what is there.
        if (IsNear(press, before)) Rest(untilPause: true);
        else restsUntil = 0;
    }

    private bool IsMeantForWhatWasThere(in PressNote press, in PressNote before)
    {
        if (press.On?.GetComponent<Control>() is not { } control) return false;
        if (IsUnseen(control) && FillsWindow(control)) return true;
        if (Vector2.Distance(press.At, before.At) >= Reach) return false;
        var isDoubleClick = press.Time - before.Time < DoubleClickTime;
        // A list may show its cells anew at every click, and whoever goes on clicking the same one means it.
        return press.On == before.On ? isDoubleClick && control.ShownSince > before.Time : isDoubleClick || IsUnseen(control);
    }

    /// <summary>It is pressed anywhere, so that the place does not tell what is meant.</summary>
    private static bool FillsWindow(Control control) =>
        WindowOf(control.Object).Rect is { } window && control.Rect.Width >= window.Width && control.Rect.Height >= window.Height;

    /// <param name="On">What listens to clicks there.</param>
    private readonly record struct PressNote(Vector2 At, double Time, SceneObject? On);
}
