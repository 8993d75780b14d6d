using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Lays a light red wash over a figure that is hurt; its picture stays to be seen. Blows that follow at once don't begin anew.</summary>
public sealed class CharacterSkeletonEffector(SpineAnimController figure)
{
    /// <summary>Seconds of game time.</summary>
    private const float EffectDuration = 0.15f;

    private static readonly Color Wash = new(1, 0.65f, 0.6f);
    private double startTime;
    private bool isPlay;

    private static double Now => World.Current.Clock.Time;

    public void StartDamageEffect()
    {
        if (isPlay) return;
        (isPlay, startTime) = (true, Now);
        figure.AnimationInfo?.SetTint(Wash);
    }

    public void Step()
    {
        if (!isPlay) return;
        var share = Math.Min((float)(Now - startTime) / EffectDuration, 1);
        figure.AnimationInfo?.SetTint(Color.Lerp(Wash, Color.White, share));
        isPlay = share < 1;
    }
}
