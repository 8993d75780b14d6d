using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>A hero's slot for one type of accessory. Some windows use it as a toggle, others as a button.</summary>
public sealed class UIAccessoryEquipSlot : Widget
{
    public Toggle toggle = null!;
    public Image icon = null!;
    public Image bgImg = null!;

    /// <summary>The silhouette that is shown while the slot is empty.</summary>
    public Image shapeImg = null!;
    public Image lockImg = null!;
    public Button slotBtn = null!;

    [SetByCode]
    public AccessoryType accessoryType;

    [SetByCode]
    public int position;

    [SetByCode]
    public Action<AccessoryType, bool>? onValueChanged;

    [SetByCode]
    public Action? onClickBtn;

    protected override void OnCreate()
    {
        toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(accessoryType, isOn));
        slotBtn.Object.IsActive = false;
        lockImg.Object.IsActive = false;
    }

    public void OnClick_Slot() => onClickBtn?.Invoke();
}
