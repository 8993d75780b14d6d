using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A hero or pet that a summon may feature.</summary>
public sealed class UICustomSummonCharacterSelectSlot : Widget
{
    public Image faceImg = null!;
    public Label nameText = null!;
    public Toggle toggle = null!;

    /// <summary>Of the hero or pet.</summary>
    [SetByCode]
    public int characterId;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(characterId, isOn));
}
