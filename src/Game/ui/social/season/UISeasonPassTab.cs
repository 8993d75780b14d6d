using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UISeasonPassTab : UITypeTab<SeasonPassTabType>
{
    /// <summary>Something behind it can be claimed.</summary>
    public Image alarmImage = null!;
}
