using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a pattern or background that can be chosen for the emblem.</summary>
public sealed class UIGuildEmblemSlot : Widget
{
    public Image icon = null!;
    public Toggle toggle = null!;

    [SetByCode]
    public int id;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(id, isOn));
}
