/*
 * Reports each switch of its toggle, on or off, with the current petId, so a refilled cell reports
 * its new pet.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UICollectingBookPetSlot : Widget
{
    public Toggle toggle = null!;
    public Image faceImg = null!;
    public Label nameText = null!;
    public Image contentsAlarm = null!;

    [SetByCode]
    public int petId;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(petId, isOn));
}
