using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Opens before the first sign-in. The player must agree to the terms of use and to the privacy policy.</summary>
public sealed class UIAgreeTermOfUseWindow : UILoginWindowBase
{
    public SceneObject grid = null!;
    public Button startBtn = null!;
    public Button allAgreeStartBtn = null!;

    private readonly List<UIAgreeTermOfUseSlot> slots = [];

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    public override void OnBackKey() { }

    public override void Refresh()
    {
        if (slots.Count == 0) CreateSlots();
        slots.ForEach(slot => slot.ShowName());
        RefreshStartBtn();
    }

    public void OnValueChanged(TermOfUseType type, bool enabled)
    {
        RefreshStartBtn();
        if (type == TermOfUseType.NightAlarm) Device.IsNightAlarm = enabled;
    }

    public void OnClickBtn(TermOfUseType type)
    {
        if (type.IsRequired()) CodeHelper.ShowDocument(type);
    }

    public void OnClick_Start()
    {
        // Save the setting here, because a toggle that the player has never touched hasn't raised an event.
        Device.IsNightAlarm = slots.Exists(slot => slot.TermOfUseType == TermOfUseType.NightAlarm && slot.toggle.IsOn);
        iuiLoginEventHandler.OnClick_StartTermOfUse();
    }

    public void OnClick_AllAgreeStart()
    {
        foreach (var slot in slots) slot.toggle.IsOn = true;
        iuiLoginEventHandler.OnClick_AllAgreeStartTermOfUse();
    }

    private void CreateSlots()
    {
        foreach (var type in Enum.GetValues<TermOfUseType>())
            if (type != TermOfUseType.None) UIHelper.CreateSlot(nameof(UIAgreeTermOfUseSlot), slots, grid)?.SetSlot(type, OnClickBtn, OnValueChanged);
    }

    private void RefreshStartBtn() =>
        startBtn.SetEnable(slots.TrueForAll(slot => slot.toggle.IsOn || !slot.TermOfUseType.IsRequired()));
}
