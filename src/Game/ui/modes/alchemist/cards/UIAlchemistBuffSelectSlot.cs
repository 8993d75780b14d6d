using Engine;

namespace Karvex.UI.Slot;

/// <summary>A card that can be taken.</summary>
public sealed class UIAlchemistBuffSelectSlot : UIAlchemistBuffFace
{
    /// <summary>Its place among those on offer.</summary>
    [SetByCode]
    public int order;

    [SetByCode]
    public int buffId;

    [SetByCode]
    public Action<int>? onClickSlot;

    public void OnClick_Slot() => onClickSlot?.Invoke(order);
}
