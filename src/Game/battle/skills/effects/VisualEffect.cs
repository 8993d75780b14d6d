using System.Numerics;
using Engine;
using Karvex.Misc;
using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>Particles, animated sprites and a sound that are played together, in the battle or in a window.</summary>
public sealed class VisualEffect : PoolObject
{
    /// <summary>Seconds until the effect ends by itself; 0 if it lasts until it is removed.</summary>
    public float duration;

    /// <summary>Whether the particles start when the effect is shown. Otherwise, they start with <see cref="Play"/>.</summary>
    public bool isPlayOnEnabled = true;

    public string soundName = "";
    public bool isSoundLoop;

    /// <summary>Whether the sound belongs to the user interface and not to the battle.</summary>
    public bool isUISound;

    /// <summary>Whether <see cref="changeLocalScale"/> replaces the battle's scale.</summary>
    public bool isChangeLocalScale;

    public Vector3 changeLocalScale = Vector3.One;

    /// <summary>The position, relative to the parent, that <see cref="Play"/> moves the effect to.</summary>
    public Vector3 localPosition;

    /// <summary>Whether the effect continues after its unit has died.</summary>
    public bool isNoReturnDeath;

    /// <summary>Whether the effect ends together with the cast that it belongs to.</summary>
    public bool isSkillCastEffect;

    public Action? onFinished;

    private readonly SoundPlayer soundPlayer = new();
    private readonly List<ParticleSystem> particleSystems = [];
    private readonly List<Tween> tweens = [];
    private AudioSource? audioSource;
    private SpriteAnimation? animator;

    /// <summary>The unit that the effect was played on, if any.</summary>
    public BattlePlayer? Owner { get; set; }

    public bool IsPlayedStatusEffect { get; set; }

    protected override void OnCreate()
    {
        audioSource = Object.AddComponent<AudioSource>(source => source.Loop = isSoundLoop);
        animator = Object.GetComponentInChildren<SpriteAnimation>(includeHidden: true);
        Object.CollectComponents(particleSystems, includeHidden: true);
        Object.CollectComponents(tweens, includeHidden: true);
        foreach (var system in particleSystems) system.PlaysOnStart = isPlayOnEnabled;
    }

    protected override void OnEnabled()
    {
        if (!isPlayOnEnabled) Stop();
    }

    protected override void OnDisabled() => CancelFinishDuration();

    public override void ResetProperties()
    {
        base.ResetProperties();
        Owner = null;
        onFinished = null;
        IsPlayedStatusEffect = false;
    }

    public void Play()
    {
        Object.LocalPosition = localPosition;
        foreach (var system in particleSystems) system.Play();
        foreach (var tween in tweens) tween.Play();
        animator?.Play();
        if (duration > 0)
        {
            CancelFinishDuration();
            CallLater(nameof(FinishDuration), duration);
        }

        PlaySound();
    }

    public void Stop()
    {
        foreach (var system in particleSystems)
        {
            system.Stop();
            system.Clear();
        }
    }

    public void PlaySound()
    {
        if (isUISound) soundPlayer.PlayUISound(audioSource, soundName);
        else soundPlayer.PlayFxSound(audioSource, soundName);
    }

    public void FinishDuration()
    {
        CancelAllCalls();
        onFinished?.Invoke();
        if (Owner.Exists()) Owner.RemoveVisualEffect(this);
        else ReturnObject();
    }

    public void CancelFinishDuration() => CancelCalls(nameof(FinishDuration));

    /// <summary>Sets the clockwise angle by which new particles and their flight directions are rotated, in degrees.</summary>
    public void ChangeStartRotation(float angle)
    {
        foreach (var system in particleSystems) system.StartRotation = -angle * (MathF.PI / 180);
    }
}
