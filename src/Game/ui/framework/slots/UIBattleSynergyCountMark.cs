using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The mark for one of the heroes that a synergy needs.</summary>
public sealed class UIBattleSynergyCountMark : Widget
{
    public Image empty = null!;

    /// <summary>Shown once the mark's tier is reached.</summary>
    public Image full = null!;

    /// <summary>Shown while a hero counts for this mark.</summary>
    public Image border = null!;
}
