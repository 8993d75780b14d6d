using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Visual reactions of a figure: a light red tint when the unit is hurt, and <see cref="Gesture"/>s.</summary>
public sealed class CharacterSkeletonEffector(SpineAnimController figure)
{
    /// <summary>The duration of the tint, in seconds of game time.</summary>
    private const float EffectDuration = 0.15f;

    /// <summary>How far a hit moves the figure, in cells.</summary>
    private const float FlinchWay = 0.08f;

    private static readonly Color HurtTint = new(1, 0.65f, 0.6f);
    private double startTime, gestureStart;
    private bool isPlay;
    private Gesture? gesture;
    private Vector2 way;
    private float angle, height;

    /// <summary>The offset by which the current gesture, such as a flinch, moves the unit's figure, in cells.</summary>
    public Vector2 Carried { get; private set; }

    private static double Now => World.Current.Clock.Time;

    /// <summary>Tints the figure and makes it flinch, to show a hit. Does nothing while the tint of an earlier hit lasts.</summary>
    /// <param name="blow">The direction of the hit, or zero if it has none.</param>
    public void StartDamageEffect(Vector2 blow)
    {
        if (isPlay) return;
        (isPlay, startTime) = (true, Now);
        figure.AnimationInfo?.SetTint(HurtTint);
        Play(Gesture.Flinch, blow * FlinchWay);
    }

    /// <param name="away">How far and in which direction the gesture moves the figure, in cells.</param>
    /// <param name="delay">Seconds of game time until the gesture starts. Until then, the figure holds the gesture's first pose.</param>
    public void Play(Gesture gesture, Vector2 away, float delay = 0)
    {
        (this.gesture, way, gestureStart) = (gesture, away, Now + delay);
        ShowGesture();
    }

    /// <summary>Rotates the figure in the air. The figure keeps this rotation until the next call.</summary>
    /// <param name="angle">In degrees.</param>
    /// <param name="height">In cells.</param>
    public void Tumble(float angle, float height)
    {
        (this.angle, this.height) = (angle, height);
        ShowGesture();
    }

    public void Step()
    {
        if (gesture != null) ShowGesture();
        if (!isPlay) return;
        var share = Math.Min((float)(Now - startTime) / EffectDuration, 1);
        figure.AnimationInfo?.SetTint(Color.Lerp(HurtTint, Color.White, share));
        isPlay = share < 1;
    }

    private void ShowGesture()
    {
        var share = gesture == null ? 1 : Math.Clamp((float)(Now - gestureStart) / gesture.Seconds, 0, 1);
        var (moved, stretch) = gesture == null ? (0, Vector2.One) : (gesture.Away.At(share), gesture.StretchAt(share));
        Carried = way * moved;
        figure.AnimationInfo?.Bend(new(Carried, stretch, angle, height));
        if (share >= 1) gesture = null;
    }
}
