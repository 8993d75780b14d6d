using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a synergy of the featured hero.</summary>
public sealed class UISummonWindowSynergySlot : Widget
{
    public Image icon = null!;
    public Label nameText = null!;
}
