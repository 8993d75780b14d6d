using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UISeasonPassTab : UITypeTab<SeasonPassTabType>
{
    /// <summary>The notification dot, shown while the player can claim a reward on this page.</summary>
    public Image alarmImage = null!;
}
