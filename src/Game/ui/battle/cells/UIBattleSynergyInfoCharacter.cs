using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A hero that belongs to a synergy.</summary>
public sealed class UIBattleSynergyInfoCharacter : Widget
{
    public Image icon = null!;
    public Label nameText = null!;

    /// <summary>Shown when the hero counts at the moment.</summary>
    public Image activated = null!;
}
