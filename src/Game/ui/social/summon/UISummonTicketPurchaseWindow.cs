using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UISummonTicketPurchaseWindow : UILobbyWindowBase
{
    public int itemDid;
    public int needCount;
    public DrawCountType countType;
    public int selectedPickUpId;
}
