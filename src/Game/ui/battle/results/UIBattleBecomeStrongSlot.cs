using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A way to grow stronger. Its texts come with the template.</summary>
public sealed class UIBattleBecomeStrongSlot : Widget
{
    public Label nameText = null!;
    public Label descText = null!;
}
