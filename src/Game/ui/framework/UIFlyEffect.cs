using System.Numerics;
using Engine;
using Engine.UI;
using Quillon.Battle;

namespace Karvex.UI;

/// <summary>Moves an effect in an arc across the screen, then returns it to its pool. Lengths are in canvas units.</summary>
[Needs(typeof(RectNode))]
public sealed class UIFlyEffect : Component, IStep
{
    /// <summary>The duration of the flight, in seconds.</summary>
    public float duration = 0.3f;

    /// <summary>The minimum height of the arc. The flight's distance times <see cref="arcDistanceScale"/> is added.</summary>
    public float baseArc = 120;
    public float arcDistanceScale = 0.25f;

    /// <summary>The exponent applied to the elapsed fraction of the duration. With a value below 1, the flight starts fast.</summary>
    public float startBias = 0.4f;

    private Vector2 startLocal;
    private Vector2 endLocal;
    private bool useUnscaledTime;
    private Curve? easeCurve;
    private float elapsed;
    private float effectiveArc;
    private bool isFlying;

    public void Init(Vector2 startAnchoredPos, Vector2 endAnchoredPos, bool unscaledTime, Curve? ease)
    {
        (startLocal, endLocal, useUnscaledTime, easeCurve) = (startAnchoredPos, endAnchoredPos, unscaledTime, ease);
        effectiveArc = baseArc + Vector2.Distance(startLocal, endLocal) * arcDistanceScale;
        Object.Rect!.AnchoredPosition = startLocal;
        (elapsed, isFlying) = (0, true);
    }

    protected override void OnDisabled() => isFlying = false;

    public void Step()
    {
        if (!isFlying) return;
        elapsed += useUnscaledTime ? World.Clock.UnscaledDelta : World.Clock.Delta;
        if (elapsed < duration)
        {
            Object.Rect!.AnchoredPosition = PlaceAt(MathF.Pow(elapsed / duration, startBias));
            return;
        }

        isFlying = false;
        Object.Rect!.AnchoredPosition = endLocal;
        GetComponent<PoolObject>()?.ReturnObject();
    }

    private Vector2 PlaceAt(float time)
    {
        var share = easeCurve?.At(time) ?? (time <= 0 ? 0 : MathF.Pow(2, 10 * (time - 1)));
        return Vector2.Lerp(startLocal, endLocal, Math.Clamp(share, 0, 1)) + Vector2.UnitY * (4 * share * (1 - share) * effectiveArc);
    }
}
