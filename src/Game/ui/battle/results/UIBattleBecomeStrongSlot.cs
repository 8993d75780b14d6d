using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A tip on how to grow stronger, shown after a lost battle. The template sets its texts.</summary>
public sealed class UIBattleBecomeStrongSlot : Widget
{
    public Label nameText = null!;
    public Label descText = null!;
}
