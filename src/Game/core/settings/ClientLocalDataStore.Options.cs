/*
 * Keeps the player's options in memory and writes a changed option to the store at once, so no
 * separate save is needed. The stored values are read while the singleton is constructed, so the
 * current world must already offer its KeyValueStore by then. The frame rate takes another path:
 * BattleOption holds it, and it reaches the clock only through RefreshFrameTarget.
 */
using Engine;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class ClientLocalDataStore
{
    /// <summary>
    /// The device's language applies while nothing is stored or the stored number isn't a member. A
    /// device set to zh-TW, for example, gets ChineseTraditional. Reading doesn't save this choice,
    /// so a later start can choose again.
    /// </summary>
    private readonly Setting<SystemLanguage> systemLanguage = Setting.Choice(PlayerPrefabsName.SystemLanguage, DeviceLanguage.Choose(Device.Culture));
    private readonly Setting<float> bgmVolume = Setting.Number(PlayerPrefabsName.SoundBgmVolume, 1);
    private readonly Setting<float> effectVolume = Setting.Number(PlayerPrefabsName.SoundEffectVolume, 1);
    private readonly Setting<bool> skillEffectVisible = Setting.Switch(PlayerPrefabsName.SkillEffectVisible, true);
    private readonly Setting<bool> showBattleGrid = Setting.Switch(PlayerPrefabsName.ShowBattleGrid, true);
    private readonly Setting<bool> showOneLineChat = Setting.Switch(PlayerPrefabsName.ShowOneLineChat, true);
    private readonly Setting<bool> isNightAlarm = Setting.Switch(PlayerPrefabsName.NightAlarm, true);

    /// <summary>The language of the texts and fonts. It is also sent to the server.</summary>
    public SystemLanguage SystemLanguage { get => systemLanguage.Value; set => systemLanguage.Value = value; }

    public float BgmVolume { get => bgmVolume.Value; set => bgmVolume.Value = value; }

    /// <summary>The volume of battle sounds and window sounds.</summary>
    public float EffectVolume { get => effectVolume.Value; set => effectVolume.Value = value; }

    public bool SkillEffectVisible { get => skillEffectVisible.Value; set => skillEffectVisible.Value = value; }

    public bool ShowBattleGrid { get => showBattleGrid.Value; set => showBattleGrid.Value = value; }

    public bool ShowOneLineChat { get => showOneLineChat.Value; set => showOneLineChat.Value = value; }

    /// <summary>Whether notifications are allowed at night.</summary>
    public bool IsNightAlarm { get => isNightAlarm.Value; set => isNightAlarm.Value = value; }

    public BattleOption BattleOption { get; } = new();

    public SystemLanguage GetSystemLanguage() => SystemLanguage;

    public void SetFrameTarget(BattleFrameType frameType)
    {
        BattleOption.FrameType = frameType;
        RefreshFrameTarget();
    }

    public void RefreshFrameTarget()
    {
        var clock = World.Current.Clock;
        // Any type other than Frame30 and Frame60 assigns the clock's own rate back to it, so the
        // rate stays as it was.
        clock.TargetFrameRate = BattleOption.FrameType switch
        {
            BattleFrameType.Frame30 => 30,
            BattleFrameType.Frame60 => 60,
            _ => clock.TargetFrameRate,
        };
    }
}
