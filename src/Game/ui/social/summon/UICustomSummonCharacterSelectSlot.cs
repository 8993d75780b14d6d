using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a hero or pet that the player can choose to feature in a summon.</summary>
public sealed class UICustomSummonCharacterSelectSlot : Widget
{
    public Image faceImg = null!;
    public Label nameText = null!;
    public Toggle toggle = null!;

    /// <summary>The id of the hero or pet.</summary>
    [SetByCode]
    public int characterId;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(characterId, isOn));
}
