using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>A hero's socket for one kind of accessory. Some windows let the player choose it, others tap it.</summary>
public sealed class UIAccessoryEquipSlot : Widget
{
    public Toggle toggle = null!;
    public Image icon = null!;
    public Image bgImg = null!;

    /// <summary>Shown while nothing is worn.</summary>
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
