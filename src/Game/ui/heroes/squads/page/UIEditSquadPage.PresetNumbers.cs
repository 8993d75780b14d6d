/*
 * Adds numbered buttons up to a requested count and routes their clicks to OnClick_PresetNum,
 * which selects the preset.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The numbered preset buttons, which are an alternative to the drop-down.</summary>
public sealed partial class UIEditSquadPage
{
    public ToggleGroup presetToggleGroup = null!;

    [SetByCode]
    public List<UIFormationPresetNum> presetNumSlots = [];

    public void SetEnablePresetBtn(bool isOn) => presetToggleGroup.Object.IsActive = isOn;

    public void CreatePresetSlots(int needCount)
    {
        // Starts after the existing buttons, so repeated calls add only what is missing: with 3
        // buttons and needCount 5, it creates 4 and 5. A smaller count removes nothing.
        for (var presetId = presetNumSlots.Count + 1; presetId <= needCount; presetId++)
        {
            if (UIHelper.CreateSlot(nameof(UIFormationPresetNum), presetNumSlots, presetToggleGroup.Object) is not { } slot) return;
            slot.presetId = presetId;
            slot.numText.Text = presetId.ToString();
            slot.toggle.Group = presetToggleGroup;
            slot.onClick = OnClick_PresetNum;
        }
    }
}
