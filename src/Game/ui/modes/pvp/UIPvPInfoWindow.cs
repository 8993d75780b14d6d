using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIPvPInfoWindow : UILobbyWindowBase
{
    public PvPType pvpType = PvPType.Normal;
}
