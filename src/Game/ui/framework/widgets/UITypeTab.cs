using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A tab or other toggle that represents one value of an enum.</summary>
public abstract class UITypeTab<TType> : Widget where TType : struct, Enum
{
    public Label nameText = null!;
    public Toggle toggle = null!;

    [SetByCode]
    public TType tabType;

    [SetByCode]
    public Action<TType, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(tabType, isOn));
}
