using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Turns a figure red for a moment when it is hurt. Blows that follow at once don't make that moment longer.</summary>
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
        if (!isPlay || Now - startTime < EffectDuration) return;
        isPlay = false;
        figure.AnimationInfo?.SetTint(Color.White);
    }
}
