/*
 * Passes each slider change on together with the slot's sound type. Both fields are read at the
 * moment of the change, so they can be set after OnCreate.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UISoundVolumeSlot : Widget
{
    /// <summary>The volume, from 0 to 1.</summary>
    public Slider slider = null!;
    public Label nameText = null!;

    [SetByCode]
    public SoundVolumeType soundVolumeType;

    [SetByCode]
    public Action<SoundVolumeType, float>? onChangeVolume;

    protected override void OnCreate() => slider.OnValueChanged.Add(value => onChangeVolume?.Invoke(soundVolumeType, value));
}
