using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a line of a hero's introduction.</summary>
public sealed class UICharacterIntroSlot : Widget
{
    public Label nameText = null!;
    public Label descText = null!;
}
