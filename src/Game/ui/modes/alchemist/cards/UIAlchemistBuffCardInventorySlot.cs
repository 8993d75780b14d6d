using Engine;

namespace Karvex.UI.Slot;

/// <summary>A place for a card.</summary>
public sealed class UIAlchemistBuffCardInventorySlot : UIAlchemistBuffFace
{
    /// <summary>The card's face.</summary>
    public SceneObject inner = null!;

    /// <summary>Says that the place is empty.</summary>
    public SceneObject noCardDesc = null!;

    [SetByCode]
    public int order;

    [SetByCode]
    public int buffId;

    [SetByCode]
    public Action<int>? onClickDelete;

    public void OnClick_Delete() => onClickDelete?.Invoke(order);
}
