using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A suggestion for how to grow stronger. Its texts are set in the template.</summary>
public sealed class UIBattleBecomeStrongSlot : Widget
{
    public Label nameText = null!;
    public Label descText = null!;
}
