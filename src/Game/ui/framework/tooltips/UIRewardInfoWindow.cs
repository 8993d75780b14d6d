using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIRewardInfoWindow : UILobbyWindowBase
{
    public ChangeHavingReasonType reasonType;
    public int reasonId;
}
