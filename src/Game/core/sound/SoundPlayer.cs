using Engine;
using Karvex.Global;

namespace Karvex.Misc;

/// <summary>Plays music and sounds at the volumes set in the options, on audio sources that belong to other objects.</summary>
public sealed class SoundPlayer
{
    private const string BgmFolder = "Assets/Sound/BGM/";
    private const string UIFolder = "Assets/Sound/UI/";

    /// <summary>The largest random change of a hit's pitch, as a fraction. It makes repeated hits sound different.</summary>
    private const float PitchSpread = 0.05f;

    private static readonly List<string> LobbyBgmNames = ["Fantasy_Lobby_Main.wav"];

    private static readonly Dictionary<UISoundEffectType, string> UISoundEffectNames = new()
    {
        [UISoundEffectType.Button_Normal] = "fnt_ui_magic_book_page_flip_08.wav",
        [UISoundEffectType.Window_Normal] = "fnt_ui_page_flipping_01.wav",
        [UISoundEffectType.Button_Enhance] = "blade_med_hit_02.wav",
        [UISoundEffectType.Button_Reroll] = "COINS_Rattle_04_mono.wav",
        [UISoundEffectType.Button_Expansion] = "Quest Snare 1.wav",
        [UISoundEffectType.Button_LevelUp] = "fnt_ui_magic_book_open_close_01.wav",
        [UISoundEffectType.Button_BattleStart] = "Tribal Win 1.wav",
        [UISoundEffectType.Button_Dice] = "fnt_ui_use_glass_01.wav",
        [UISoundEffectType.Button_Lock] = "door_metal_lock.wav",
        [UISoundEffectType.Roulette_Start] = "Roulette_start_1.wav",
        [UISoundEffectType.Roulette_End] = "Roulette_end_1.wav",
    };

    private static ClientLocalDataStore Settings => ClientLocalDataStore.Instance;

    public void PlayUISoundEffect(AudioSource? source, UISoundEffectType kind)
    {
        if (UISoundEffectNames.TryGetValue(kind, out var name)) PlayUISound(source, name);
    }

    public void PlayUISound(AudioSource? source, string name, bool loop = false)
    {
        if (name.Length > 0) Play(source, UIFolder + name, Settings.EffectVolume, loop);
    }

    public void PlayBGM(AudioSource? source, string name, bool loop) => Play(source, BgmFolder + name, Settings.BgmVolume, loop);

    public void PlaySoundLobbyBGM(AudioSource? source) => PlayBGM(source, CodeHelper.RandomSelectList(LobbyBgmNames)!, loop: true);

    /// <summary>Plays a battle sound, unless too many copies of it are already playing.</summary>
    public void PlayFxSound(AudioSource? source, string? name)
    {
        if (!source.Exists() || string.IsNullOrEmpty(name)) return;
        if (Settings.EffectVolume == 0)
        {
            source.Volume = 0;
            source.Clip = null;
            return;
        }

        if (SoundFactory.Instance.CreateFxAudioClip(source, name, Settings.EffectVolume) is not { } clip) return;
        // Most other sounds contain notes, which must stay in tune with the music.
        var spread = name.StartsWith("hit_", StringComparison.Ordinal) ? PitchSpread : 0;
        Start(source, clip, loop: false, 1 + source.World.CosmeticRandom.Range(-spread, spread));
    }

    private static void Play(AudioSource? source, string key, float volume, bool loop)
    {
        if (!source.Exists() || !source.Object.IsShown || ResourceLoader.LoadSync<AudioClip>(key) is not { } clip) return;
        source.Volume = volume;
        // Play a sound only once per frame, because several copies would add up to a much louder sound. For example, all cards of a summon can turn
        // over at once, and a tutorial passes each touch on to the control below.
        if (!loop && source.World.Service<AudioSystem>().HasJustStarted(clip)) return;
        Start(source, clip, loop);
    }

    private static void Start(AudioSource source, AudioClip clip, bool loop, float pitch = 1)
    {
        source.StopSmoothly();
        source.Clip = clip;
        source.Loop = loop;
        source.Pitch = pitch;
        source.Time = 0;
        source.Play();
    }
}
