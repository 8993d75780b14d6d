using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.UI;

/// <summary>
/// Protection against accidental presses. A press is ignored if the player probably aimed at something that was there before.
/// </summary>
public sealed partial class CanvasInput
{
    /// <summary>How long a control counts as new after it was shown, in seconds.</summary>
    private const double Glance = 0.5;

    /// <summary>The maximum time between the two presses of a double click, in seconds.</summary>
    private const double DoubleClickTime = 0.3;

    /// <summary>The longest time between two taps of a player who taps repeatedly to skip messages or animations, in seconds.</summary>
    private const double SlowTap = 0.7;

    /// <summary>The time after a tap during which another tap may be accidental, in seconds.</summary>
    private const double Pause = 1.1;

    /// <summary>The time that a player needs to notice a new object and stop tapping, in seconds.</summary>
    private const double TimeToStop = 1.05;

    /// <summary>
    /// The objects that <see cref="AwaitPause"/> protects, and whether pressing them has a permanent effect. The references are weak,
    /// because objects that are never pressed aren't removed from this table.
    /// </summary>
    private readonly ConditionalWeakTable<SceneObject, StrongBox<bool>> awaitingPause = [];

    private double restsUntil; // In unscaled time.
    private PressNote lastPress = new(default, double.NegativeInfinity, null);

    /// <summary>The object that is now at the position of the last press, and the unscaled time at which it became visible there.</summary>
    private (SceneObject? On, double Since) underLastPress;

    /// <summary>The unscaled time at which the last fading object will have disappeared, or the current time if no object is fading out.</summary>
    private double Uncovered => Math.Max(world.Clock.UnscaledTime, world.Service<CanvasSystem>().Canvases.Max(static canvas => canvas.FadesUntil));

    /// <summary>Whether all presses are currently ignored, to give the player time to see what has just appeared.</summary>
    public bool IsResting => world.Clock.UnscaledTime < restsUntil;

    /// <summary>Ignores all presses for a moment, because players who tap quickly often make one tap too many.</summary>
    /// <param name="seconds">Additional seconds, such as the duration of an animation.</param>
    public void Rest(double seconds = 0) => restsUntil = world.Clock.UnscaledTime + seconds + SlowTap;

    /// <summary>
    /// Prevents accidental taps on an object that costs something. If the object appears where the player is already tapping, taps on it
    /// are ignored for a moment.
    /// </summary>
    /// <param name="isForGood">
    /// Whether a press has a permanent effect. If so, taps on the object are ignored until the player has stopped tapping.
    /// </param>
    public void AwaitPause(SceneObject costly, bool isForGood = false)
    {
        awaitingPause.TryAdd(costly, new(isForGood));
        underLastPress.Since = Uncovered;
    }

    private void WatchHand()
    {
        if (world.Clock.UnscaledTime - lastPress.Time >= Pause) return;
        // Ignore objects that don't handle clicks, such as the invisible cover during a request.
        if (FindAround<IPointerClick>(hits.Find(lastPress.At).Object) is not { } on || on == underLastPress.On) return;
        underLastPress = (on, Uncovered);
    }

    /// <summary>
    /// Whether the press is an accidental extra tap. Must be the last check, because a press that passes this check turns off the
    /// protection of <see cref="AwaitPause"/>.
    /// </summary>
    private bool IsAccidentalRepeat(in PressNote press, in PressNote before)
    {
        var tapsOn = press.Time - before.Time < Pause && IsNear(press, before);
        for (var node = press.On; node != null; node = node.Parent)
        {
            if (!awaitingPause.TryGetValue(node, out var isForGood)) continue;
            if (tapsOn && (isForGood.Value || press.Time - underLastPress.Since < TimeToStop))
            {
                underLastPress.On = press.On; // The finger may have slipped to this object. That doesn't restart the waiting time.
                return true;
            }

            awaitingPause.Remove(node);
        }

        return false;
    }

    /// <summary>Whether both presses are in roughly the same place. Fingers move a little during fast taps.</summary>
    private bool IsNear(in PressNote press, in PressNote before) => Vector2.Distance(press.At, before.At) < 3 * Reach;

    private bool IsUnseen(Control control) => world.Clock.UnscaledTime - control.ShownSince < Glance;

    private bool IsMeantForPreviousObject(in PressNote press, in PressNote before)
    {
        if (press.On?.GetComponent<Control>() is not { } control) return false;
        if (IsUnseen(control) && FillsWindow(control)) return true;
        if (Vector2.Distance(press.At, before.At) >= Reach) return false;
        var isDoubleClick = press.Time - before.Time < DoubleClickTime;
        // A list may rebuild its cells after every click. A second click on the same cell therefore counts even if the cell is new, unless
        // it is a double click.
        return press.On == before.On ? isDoubleClick && control.ChangedAt > before.Time : isDoubleClick || IsUnseen(control);
    }

    /// <summary>
    /// Whether the control fills its window. If so, the position of a press doesn't show what the player wanted to press.
    /// </summary>
    private static bool FillsWindow(Control control) =>
        WindowOf(control.Object).Rect is { } window && control.Rect.Width >= window.Width && control.Rect.Height >= window.Height;

    /// <param name="On">The object that a click at this position would reach, or null.</param>
    private readonly record struct PressNote(Vector2 At, double Time, SceneObject? On);
}
