using Engine;
using Engine.UI;
using Karvex.Server.Data;

namespace Karvex.UI.Slot;

public sealed class UISummonWindowTab : Widget
{
    public Toggle toggle = null!;
    public Label nameText = null!;

    /// <summary>Somebody comes more often than usual.</summary>
    public SceneObject pickupObj = null!;
    public UITutorialFocus tutorialFocus = null!;

    [SetByCode]
    public ClientPickupRotation pickupRotation = new();

    [SetByCode]
    public Action<ClientPickupRotation, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(pickupRotation, isOn));
}
