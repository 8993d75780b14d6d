/*
 * Converts channel volumes to and from the mixer's decibels and keeps an on/off flag per channel,
 * which the play methods check before they start a sound. Setting a channel's volume also sets its
 * flag, but setting a flag leaves the volume alone.
 */
namespace Brenmoor.Audio;

/// <summary>The volumes, from 0 to 1. The mixer stores them in decibels.</summary>
public sealed partial class Manager
{
    /// <summary>
    /// Stands for volume 0, whose logarithm would be minus infinity. It reads back as 0.0001, not
    /// 0.
    /// </summary>
    private const float Silence = -80;

    public string sfxVolumeParam = "SfxVolume", musicVolumeParam = "MusicVolume", voiceVolumeParam = "VoiceVolume";

    public bool SfxOn { get; set; } = true;
    public bool MusicOn { get; set; } = true;
    public bool VoiceOn { get; set; } = true;

    public bool SfxOff => !SfxOn;
    public bool MusicOff => !MusicOn;
    public bool VoiceOff => !VoiceOn;

    public float SfxVolume
    {
        get => GetVolume(sfxVolumeParam);
        set
        {
            SetVolume(sfxVolumeParam, value);
            SfxOn = value > 0;
        }
    }

    public float MusicVolume
    {
        get => GetVolume(musicVolumeParam);
        set
        {
            SetVolume(musicVolumeParam, value);
            MusicOn = value > 0;
        }
    }

    public float VoiceVolume
    {
        get => GetVolume(voiceVolumeParam);
        set
        {
            SetVolume(voiceVolumeParam, value);
            VoiceOn = value > 0;
        }
    }

    /// <summary>Returns a volume, or 1 if the mixer has no such parameter.</summary>
    public float GetVolume(string param) => Mixer.ToLinear(mixer?.GetFloat(param) ?? 0);

    /// <summary>
    /// Leaves the channel's flag unchanged, unlike the volume properties. A volume of 0.5 becomes
    /// about -6 dB, and values above 1 count as 1.
    /// </summary>
    public void SetVolume(string param, float volume) => mixer?.SetFloat(param, Mixer.ToDecibel(volume, Silence));
}
