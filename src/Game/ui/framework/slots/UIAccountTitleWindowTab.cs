using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI.Slot;

public sealed class UIAccountTitleWindowTab : UITypeTab<AccountTitleCategory>
{
    /// <summary>A title of this kind was earned and not claimed.</summary>
    public Image alarmImage = null!;
}
