using System.Numerics;
using Engine;
using Karvex.Misc;
using Quillon.Battle;

namespace Karvex.Battle;

/// <summary>Particles, moving sprites and a sound that are played together, in the battle or on a screen.</summary>
public sealed class VisualEffect : PoolObject
{
    /// <summary>Seconds after which it finishes by itself; 0 lasts until somebody removes it.</summary>
    public float duration;

    /// <summary>Off keeps it still when it is shown, until it is played.</summary>
    public bool isPlayOnEnabled = true;

    public string soundName = "";
    public bool isSoundLoop;

    /// <summary>The sound is one of the screens, not of the battle.</summary>
    public bool isUISound;

    /// <summary>Takes <see cref="changeLocalScale"/> in place of the battle's scale.</summary>
    public bool isChangeLocalScale;

    public Vector3 changeLocalScale = Vector3.One;

    /// <summary>Where <see cref="Play"/> puts it below its parent.</summary>
    public Vector3 localPosition;

    /// <summary>Outlives the unit that it was played on.</summary>
    public bool isNoReturnDeath;

    /// <summary>Ends with the cast that it belongs to.</summary>
    public bool isSkillCastEffect;

    public Action? onFinished;

    private readonly SoundPlayer soundPlayer = new();
    private readonly List<ParticleSystem> particleSystems = [];
    private readonly List<Tween> tweens = [];
    private AudioSource? audioSource;
    private SpriteAnimation? animator;

    /// <summary>The unit that it was played on; none for effects of screens.</summary>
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

    /// <summary>Turns new particles clockwise by an angle in degrees.</summary>
    public void ChangeStartRotation(float angle)
    {
        foreach (var system in particleSystems) system.StartRotation = -angle * (MathF.PI / 180);
    }
}
