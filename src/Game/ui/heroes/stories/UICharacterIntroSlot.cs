using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A line of a hero's introduction.</summary>
public sealed class UICharacterIntroSlot : Widget
{
    public Label nameText = null!;
    public Label descText = null!;
}
