using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Turns a figure red when it is hurt, and lets it find back to its colours. Blows that follow at once don't begin anew.</summary>
public sealed class CharacterSkeletonEffector(SpineAnimController figure)
{
    /// <summary>Seconds of game time.</summary>
    private const float EffectDuration = 0.15f;

    private static readonly Color Red = new(1, 0, 0);
    private double startTime;
    private bool isPlay;

    private static double Now => World.Current.Clock.Time;

    public void StartDamageEffect()
    {
        if (isPlay) return;
        (isPlay, startTime) = (true, Now);
        figure.AnimationInfo?.SetTint(Red);
    }

    public void Step()
    {
        if (!isPlay) return;
        var share = Math.Min((float)(Now - startTime) / EffectDuration, 1);
        figure.AnimationInfo?.SetTint(Color.Lerp(Red, Color.White, share * share));
        isPlay = share < 1;
    }
}
