using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UICharacterDrawResultSlot : UIDrawResultSlot
{
    public Label expText = null!;
    public Label nameText = null!;
    public Label cardProgressText = null!;
    public Image cardProgressImg = null!;

    /// <summary>The mark of a hero that is new to the player.</summary>
    public Label newText = null!;

    public void SetCard(int getExp) => expText.Text = $"+{getExp}";
}
