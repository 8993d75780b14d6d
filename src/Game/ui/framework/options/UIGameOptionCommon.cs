/*
 * Connects the option widgets to the settings stored on the device. OnCreate adds the listeners,
 * and Refresh copies the stored values back into the widgets, creating the volume slots on its
 * first run. Frame rate, chat and grid changes are written to the store here. Volume and skill
 * effect changes are only passed to the callbacks, so without a callback they have no effect here.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows the settings that can be changed both in the lobby and in battles. Changes take effect immediately.</summary>
public sealed class UIGameOptionCommon : Widget
{
    public Toggle fps30Toggle = null!;
    public Toggle fps60Toggle = null!;
    public SceneObject volumeGrid = null!;
    public Toggle skillEffectToggle = null!;
    public Toggle oneLineChatToggle = null!;
    public Toggle battleGridToggle = null!;

    [SetByCode]
    public Action<SoundVolumeType, float>? onChangedVolume;

    [SetByCode]
    public Action<bool>? onChangedSkillEffectToggle;

    [SetByCode]
    public Action<bool>? onChangedShowBattleGrid;

    private readonly List<UISoundVolumeSlot> soundVolumeSlots = [];

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    protected override void OnCreate()
    {
        fps30Toggle.OnValueChanged.Add(isOn => SetFrames(isOn, BattleFrameType.Frame30));
        fps60Toggle.OnValueChanged.Add(isOn => SetFrames(isOn, BattleFrameType.Frame60));
        skillEffectToggle.OnValueChanged.Add(isOn => onChangedSkillEffectToggle?.Invoke(isOn));
        oneLineChatToggle.OnValueChanged.Add(static isOn => Device.ShowOneLineChat = isOn);
        // The grid setting goes both ways: the callback is told first, then the value is stored,
        // even if no callback is set.
        battleGridToggle.OnValueChanged.Add(isOn =>
        {
            onChangedShowBattleGrid?.Invoke(isOn);
            Device.ShowBattleGrid = isOn;
        });
    }

    public void Refresh()
    {
        // The slots must exist before the loop below can set their sliders.
        CreateVolumeSlots();
        (Device.BattleOption.FrameType == BattleFrameType.Frame60 ? fps60Toggle : fps30Toggle).IsOn = true;
        // Any type other than Background shows the effect volume.
        foreach (var slot in soundVolumeSlots)
            slot.slider.Value = slot.soundVolumeType == SoundVolumeType.Background ? Device.BgmVolume : Device.EffectVolume;
        skillEffectToggle.IsOn = Device.SkillEffectVisible;
        oneLineChatToggle.IsOn = Device.ShowOneLineChat;
        battleGridToggle.IsOn = Device.ShowBattleGrid;
    }

    public void OnChangeVolume(SoundVolumeType type, float value) => onChangedVolume?.Invoke(type, value);

    private static void SetFrames(bool isOn, BattleFrameType frames)
    {
        // Ignores the toggle that goes off, so that only the one switched on sets the frame rate.
        if (isOn) Device.SetFrameTarget(frames);
    }

    private void CreateVolumeSlots()
    {
        // Later refreshes reuse the existing slots, which would otherwise be added to the grid
        // again.
        if (soundVolumeSlots.Count > 0) return;
        foreach (var type in Enum.GetValues<SoundVolumeType>())
        {
            if (UIHelper.CreateSlot(nameof(UISoundVolumeSlot), soundVolumeSlots, volumeGrid) is not { } slot) return;
            slot.soundVolumeType = type;
            slot.nameText.Text = type.GetText();
            slot.onChangeVolume = OnChangeVolume;
        }
    }
}
