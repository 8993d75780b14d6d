using Engine;

namespace Karvex.UI.Slot;

/// <summary>A card that the player can take.</summary>
public sealed class UIAlchemistBuffSelectSlot : UIAlchemistBuffFace
{
    /// <summary>The index of the card among those offered.</summary>
    [SetByCode]
    public int order;

    [SetByCode]
    public int buffId;

    [SetByCode]
    public Action<int>? onClickSlot;

    public void OnClick_Slot() => onClickSlot?.Invoke(order);
}
