using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIPvPOtherFormationWindow : UILobbyWindowBase
{
    public PvPType pvpType;
}
