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

    /// <summary>Seconds without a tap, after which the next one is no tap too many.</summary>
    private const double Pause = 1.1;

    /// <summary>Seconds in which somebody who taps on sees that nothing comes or goes there any more, and stops.</summary>
    private const double TimeToStop = 1.05;

    /// <summary>What costs something, and whether that is for good. Weak: windows go with their scene, and not all of them are ever pressed.</summary>
    private readonly ConditionalWeakTable<SceneObject, StrongBox<bool>> awaitingPause = [];

    private double restsUntil; // By the world's unscaled time.
    private PressNote lastPress = new(default, double.NegativeInfinity, null);

    /// <summary>What listens to clicks where the hand has last pressed, and since when it has lain there, with nothing over it to be seen.</summary>
    private (SceneObject? On, double Since) underHand;

    /// <summary>When what has just been hidden is not seen any more either.</summary>
    private double Uncovered => Math.Max(world.Clock.UnscaledTime, world.Service<CanvasSystem>().Canvases.Max(static canvas => canvas.FadesUntil));

    /// <summary>Something has come that must be seen first.</summary>
    public bool IsResting => world.Clock.UnscaledTime < restsUntil;

    /// <summary>Presses reach nothing for a moment: after something that is tapped through, the last tap is one too many.</summary>
    /// <param name="seconds">Until that moment begins.</param>
    public void Rest(double seconds = 0) => restsUntil = world.Clock.UnscaledTime + seconds + SlowTap;

    /// <summary>
    /// To press it, or what is in it, costs something, and it lies where something else is tapped away: a hand that taps on at the same place does
    /// not press it before it has lain there for a moment. The first press that counts ends this, for all of it.
    /// </summary>
    /// <param name="isForGood">What it ends or chooses does not come back: a hand that taps on never presses it.</param>
    public void AwaitPause(SceneObject costly, bool isForGood = false)
    {
        awaitingPause.TryAdd(costly, new(isForGood));
        underHand.Since = Uncovered;
    }

    private void WatchHand()
    {
        if (world.Clock.UnscaledTime - lastPress.Time >= Pause) return;
        // While an answer is under way nothing listens there, but it is still to be seen.
        if (FindAround<IPointerClick>(hits.Find(lastPress.At).Object) is not { } on || on == underHand.On) return;
        underHand = (on, Uncovered);
    }

    /// <summary>To be asked last, for a press that counts. Whoever has gone to another place means what is there.</summary>
    private bool IsOneTooMany(in PressNote press, in PressNote before)
    {
        var tapsOn = press.Time - before.Time < Pause && IsNear(press, before);
        for (var node = press.On; node != null; node = node.Parent)
        {
            if (!awaitingPause.TryGetValue(node, out var isForGood)) continue;
            if (tapsOn && (isForGood.Value || press.Time - underHand.Since < TimeToStop))
            {
                underHand.On = press.On; // Perhaps the hand has slipped to it, which does not begin the wait anew.
                return true;
            }

            awaitingPause.Remove(node);
        }

        return false;
    }

    /// <summary>A hand in a hurry slips further than usual.</summary>
    private bool IsNear(in PressNote press, in PressNote before) => Vector2.Distance(press.At, before.At) < 3 * Reach;

    private bool IsUnseen(Control control) => world.Clock.UnscaledTime - control.ShownSince < Glance;

    private bool IsMeantForWhatWasThere(in PressNote press, in PressNote before)
    {
        if (press.On?.GetComponent<Control>() is not { } control) return false;
        if (IsUnseen(control) && FillsWindow(control)) return true;
        if (Vector2.Distance(press.At, before.At) >= Reach) return false;
        var isDoubleClick = press.Time - before.Time < DoubleClickTime;
        // A list may show its cells anew at every click, and whoever goes on clicking the same one means it.
        return press.On == before.On ? isDoubleClick && control.ChangedAt > before.Time : isDoubleClick || IsUnseen(control);
    }

    /// <summary>It is pressed anywhere, so that the place does not tell what is meant.</summary>
    private static bool FillsWindow(Control control) =>
        WindowOf(control.Object).Rect is { } window && control.Rect.Width >= window.Width && control.Rect.Height >= window.Height;

    /// <param name="On">What listens to clicks there.</param>
    private readonly record struct PressNote(Vector2 At, double Time, SceneObject? On);
}
