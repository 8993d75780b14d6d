using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UISeasonPassTab : UITypeTab<SeasonPassTabType>
{
    /// <summary>The red dot, shown while something on this page can be claimed.</summary>
    public Image alarmImage = null!;
}
