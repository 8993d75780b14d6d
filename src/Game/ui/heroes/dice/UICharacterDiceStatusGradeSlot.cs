using Engine;
using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI.Slot;

/// <summary>Shows a stat that the player can select to get it by automatic rolling.</summary>
public sealed class UICharacterDiceStatusGradeSlot : Widget
{
    public Toggle toggle = null!;
    public Label nameText = null!;

    [SetByCode]
    public CharacterStatusType statusType;

    [SetByCode]
    public Action<CharacterStatusType, bool>? onToggleValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onToggleValueChanged?.Invoke(statusType, isOn));
}
