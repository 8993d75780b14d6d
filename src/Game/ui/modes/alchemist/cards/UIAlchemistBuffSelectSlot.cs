using Engine;

namespace Karvex.UI.Slot;

/// <summary>Shows a buff card that the alchemist's dungeon offers to the player.</summary>
public sealed class UIAlchemistBuffSelectSlot : UIAlchemistBuffFace
{
    /// <summary>The index of the card among the offered cards.</summary>
    [SetByCode]
    public int order;

    [SetByCode]
    public int buffId;

    [SetByCode]
    public Action<int>? onClickSlot;

    public void OnClick_Slot() => onClickSlot?.Invoke(order);
}
