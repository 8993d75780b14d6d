using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A mark beside a synergy's icon. There is a mark for each hero that the synergy needs.</summary>
public sealed class UIBattleSynergyCountMark : Widget
{
    public Image empty = null!;

    /// <summary>The image that fills the mark. Visible if the synergy has reached the tier that this mark belongs to.</summary>
    public Image full = null!;

    /// <summary>The border of the mark. For each hero with the synergy, one mark has a visible border.</summary>
    public Image border = null!;
}
