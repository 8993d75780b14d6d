using Engine;

namespace Karvex.UI.Slot;

/// <summary>A slot in the player's inventory of buff cards, which come from the alchemist's dungeon.</summary>
public sealed class UIAlchemistBuffCardInventorySlot : UIAlchemistBuffFace
{
    /// <summary>The content of the slot. Hidden if the slot has no buff card.</summary>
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
