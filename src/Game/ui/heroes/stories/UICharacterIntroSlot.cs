using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>One thing that a hero tells of itself.</summary>
public sealed class UICharacterIntroSlot : Widget
{
    public Label nameText = null!;
    public Label descText = null!;
}
