using Engine;
using Engine.UI;
using Karvex.Server.Data;

namespace Karvex.UI.Slot;

public sealed class UISummonWindowTab : Widget
{
    public Toggle toggle = null!;
    public Label nameText = null!;

    /// <summary>The badge on the tab of a summon whose featured hero or pet is fixed, and not chosen by the player.</summary>
    public SceneObject pickupObj = null!;
    public UITutorialFocus tutorialFocus = null!;

    [SetByCode]
    public ClientPickupRotation pickupRotation = new();

    [SetByCode]
    public Action<ClientPickupRotation, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(pickupRotation, isOn));
}
