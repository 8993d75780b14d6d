using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>How likely a summon gives so many cards.</summary>
public sealed class UIDrawCountRateSlot : Widget
{
    public Label countText = null!;
    public Label rateText = null!;
}
