using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The toggle for a page of a large squad.</summary>
public sealed class UIEditSquadPageSlot : Widget
{
    public Toggle toggle = null!;
    public Label pageNumText = null!;

    [SetByCode]
    public int pageNum;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    public void OnChanged_Toggle(bool isOn) => onValueChanged?.Invoke(pageNum, isOn);
}
