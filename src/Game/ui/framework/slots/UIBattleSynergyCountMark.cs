using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>One of the heroes that a synergy needs.</summary>
public sealed class UIBattleSynergyCountMark : Widget
{
    public Image empty = null!;

    /// <summary>The tier that it belongs to is reached.</summary>
    public Image full = null!;

    /// <summary>The hero is there.</summary>
    public Image border = null!;
}
