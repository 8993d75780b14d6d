using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI.Slot;

public sealed class UIAccountTitleWindowTab : UITypeTab<AccountTitleCategory>
{
    /// <summary>The notification dot, shown while a title of this category can be claimed.</summary>
    public Image alarmImage = null!;
}
