using Brenmoor.System.Internal;
using Engine;

namespace Brenmoor.Audio;

/// <summary>Gives access to the parameters, groups and snapshots of an audio mixer by their names.</summary>
public sealed class Mixer : Component
{
    public AudioMixer? mixer;

    public static float ToLinear(float decibels) => Math.Clamp(MathF.Pow(10, decibels / 20), 0, 1);

    public static float ToDecibel(float linear, float dbMin) =>
        linear <= 0 ? dbMin : Math.Clamp(20 * MathF.Log10(Math.Min(linear, 1)), dbMin, 0);

    protected override void OnCreate() => Reset();

    /// <summary>If no mixer is set, uses the mixer of another component on the same object.</summary>
    public void Reset() => mixer ??= Object.Components.OfType<Mixer>().FirstOrDefault(other => other.mixer != null)?.mixer;

    /// <summary>Returns a parameter, or 0 if it doesn't exist.</summary>
    public float GetFloat(string param) => mixer != null && mixer.TryGetFloat(param, out var value) ? value : 0;

    public void SetFloat(string param, float value)
    {
        if (mixer?.TrySetFloat(param, value) != true) MyLogger.Warning($"The mixer has no parameter '{param}'.");
    }

    public MixerGroup? FindGroup(string name) => mixer?.FindGroup(name);

    /// <summary>Does nothing if the snapshot doesn't exist.</summary>
    public void TransitionToSnapshot(string name, float fadeTime) => mixer?.TransitionTo(name, fadeTime);
}
