/*
 * Passes its id to the onClick callback when clicked. Without a callback, a click does nothing.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI;

public sealed class UIMasterySlot : Widget
{
    public Image icon = null!;
    public Label levelText = null!;
    public Label nameText = null!;

    [SetByCode]
    public int id;

    [SetByCode]
    public Action<int>? onClick;

    public void OnClick_Slot() => onClick?.Invoke(id);
}
