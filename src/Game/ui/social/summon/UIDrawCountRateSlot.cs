using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows the probability that a summon gives a certain number of cards.</summary>
public sealed class UIDrawCountRateSlot : Widget
{
    public Label countText = null!;
    public Label rateText = null!;
}
