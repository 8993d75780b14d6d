using Engine;
using Engine.UI;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows what an action costs, and switches its button off while the player cannot pay.</summary>
public sealed class UINeedMaterialGroup : Widget
{
    public Grid grid = null!;

    [SetByCode]
    public List<UINeedMaterialSlot> slots = [];

    /// <summary>On the group's own object; it may have none.</summary>
    [SetByCode]
    public Button? btn;

    public void Show(List<UINeedMaterialInfo> displayInfos) => throw new NotImplementedException();
}
