using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a skin of a hero.</summary>
public sealed class UICharacterSkinSlot : Widget
{
    public Toggle toggle = null!;
    public Image skinImage = null!;
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;

    /// <summary>The marker on a skin that the player hasn't bought.</summary>
    public Image lockImage = null!;
    public Image equippedImage = null!;

    /// <summary>The id of the skin, or 0 for the hero's original look.</summary>
    [SetByCode]
    public int skinId;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(skinId, isOn));
}
