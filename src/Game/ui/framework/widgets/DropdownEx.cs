using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>A drop-down that tells when it is used, so that its window can play a sound.</summary>
public sealed class DropdownEx : DropDown
{
    [SetByCode]
    public Action? onSelect;

    /// <summary>After a tap, which opens the list.</summary>
    [SetByCode]
    public Action? onShow;

    public override void Select()
    {
        base.Select();
        onSelect?.Invoke();
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        onShow?.Invoke();
    }
}
