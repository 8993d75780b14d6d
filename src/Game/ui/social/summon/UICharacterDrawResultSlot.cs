using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UICharacterDrawResultSlot : UIDrawResultSlot
{
    public Label expText = null!;
    public Label nameText = null!;
    public Label cardProgressText = null!;
    public Image cardProgressImg = null!;

    /// <summary>The player meets the hero for the first time.</summary>
    public Label newText = null!;

    public void SetCard(int getExp) => expText.Text = $"+{getExp}";
}
