using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIPetDrawResultSlot : UIDrawResultSlot
{
    public Label nameText = null!;

    /// <summary>The number of the pet's cards that the player has drawn.</summary>
    public Label cardText = null!;
    public Label cardProgressText = null!;
    public Image cardProgressImg = null!;
}
