using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIPvPRewardInfoWindow : UILobbyWindowBase
{
    public PvPType pvpType;
}
