using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIPetDrawResultSlot : UIDrawResultSlot
{
    public Label nameText = null!;

    /// <summary>The number of cards that the draw has brought.</summary>
    public Label cardText = null!;
    public Label cardProgressText = null!;
    public Image cardProgressImg = null!;
}
