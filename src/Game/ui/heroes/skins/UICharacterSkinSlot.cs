using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>One of a hero's looks.</summary>
public sealed class UICharacterSkinSlot : Widget
{
    public Toggle toggle = null!;
    public Image skinImage = null!;
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;

    /// <summary>The player has not bought it.</summary>
    public Image lockImage = null!;
    public Image equippedImage = null!;

    /// <summary>0 for the hero's own look.</summary>
    [SetByCode]
    public int skinId;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(skinId, isOn));
}
