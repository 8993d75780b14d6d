using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>One hero's worth of a synergy's tier.</summary>
public sealed class UIBattleSynergyCountMark : Widget
{
    public Image empty = null!;
    public Image full = null!;
    public Image border = null!;
}
