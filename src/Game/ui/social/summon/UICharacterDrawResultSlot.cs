using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UICharacterDrawResultSlot : UIDrawResultSlot
{
    public Label expText = null!;
    public Label nameText = null!;
    public Label cardProgressText = null!;
    public Image cardProgressImg = null!;

    /// <summary>The label "new". Visible if this summon has given the player enough cards to recruit the hero.</summary>
    public Label newText = null!;

    public void SetCard(int getExp) => expText.Text = $"+{getExp}";
}
