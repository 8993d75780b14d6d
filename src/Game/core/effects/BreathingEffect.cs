using System.Numerics;
using Engine;

namespace Karvex.Misc;

/// <summary>Makes an object grow and shrink continuously.</summary>
public sealed class BreathingEffect : Component
{
    public float scaleAmount = 0.02f;

    /// <summary>The duration of one cycle of growing and shrinking, in seconds.</summary>
    public float duration = 1.5f;

    private Vector3 originalScale;

    protected override void OnStart()
    {
        originalScale = Object.LocalScale;
        StartRoutine(Breathe());
    }

    private IEnumerator<Wait> Breathe()
    {
        for (var isGrowing = true; ; isGrowing = !isGrowing)
        {
            var (from, to) = (Object.LocalScale, isGrowing ? originalScale + new Vector3(scaleAmount) : originalScale);
            var time = duration / 2;
            for (var elapsed = 0f; elapsed < time; elapsed += World.Clock.Delta)
            {
                Object.LocalScale = Vector3.Lerp(from, to, elapsed / time);
                yield return Wait.Frame;
            }

            Object.LocalScale = to;
            // Wait at least one frame here, because the loop above doesn't wait if the duration is 0.
            if (time <= 0) yield return Wait.Frame;
        }
    }
}
