using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>A drop-down with callbacks, so that its window can play sounds.</summary>
public sealed class DropdownEx : DropDown
{
    [SetByCode]
    public Action? onSelect;

    /// <summary>Raised when the player has tapped the drop-down, which opens the list.</summary>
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
