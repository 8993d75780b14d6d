using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>What the featured hero fights with.</summary>
public sealed class UISummonWindowSynergySlot : Widget
{
    public Image icon = null!;
    public Label nameText = null!;
}
