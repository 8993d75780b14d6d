using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a hero in the tooltip of a synergy or an item.</summary>
public sealed class UIBattleSynergyInfoCharacter : Widget
{
    public Image icon = null!;
    public Label nameText = null!;

    /// <summary>The marker on a hero who currently counts towards the synergy.</summary>
    public Image activated = null!;
}
