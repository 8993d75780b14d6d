using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIShopWindowTab : Widget
{
    public Toggle toggle = null!;
    public Label nameText = null!;
    public UIContentsAlarm contentsAlarm = null!;

    /// <summary>The star on the tab for recommended products. Hidden on all other tabs.</summary>
    public SceneObject recommendationImage = null!;

    [SetByCode]
    public ShopDisplayCategory shopCategory;

    [SetByCode]
    public Action<ShopDisplayCategory, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(shopCategory, isOn));
}
