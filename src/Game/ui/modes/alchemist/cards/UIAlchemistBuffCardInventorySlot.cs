using Engine;

namespace Karvex.UI.Slot;

/// <summary>A slot in the card inventory.</summary>
public sealed class UIAlchemistBuffCardInventorySlot : UIAlchemistBuffFace
{
    /// <summary>The parent of everything that shows the card.</summary>
    public SceneObject inner = null!;

    /// <summary>The text that is shown if the slot is empty.</summary>
    public SceneObject noCardDesc = null!;

    [SetByCode]
    public int order;

    [SetByCode]
    public int buffId;

    [SetByCode]
    public Action<int>? onClickDelete;

    public void OnClick_Delete() => onClickDelete?.Invoke(order);
}
