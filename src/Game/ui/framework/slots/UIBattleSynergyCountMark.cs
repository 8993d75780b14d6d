using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The mark for one of the heroes that a synergy needs.</summary>
public sealed class UIBattleSynergyCountMark : Widget
{
    public Image empty = null!;

    /// <summary>The filled mark. Visible if the synergy has reached the tier that this mark belongs to.</summary>
    public Image full = null!;

    /// <summary>The border. Visible if there is a hero for this mark.</summary>
    public Image border = null!;
}
