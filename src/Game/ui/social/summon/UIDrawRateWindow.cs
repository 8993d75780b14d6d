using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIDrawRateWindow : UILobbyWindowBase
{
    public CommonDrawType commonDrawType;
    public int pickupId;
}
