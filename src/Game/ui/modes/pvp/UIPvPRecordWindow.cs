using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIPvPRecordWindow : UILobbyWindowBase
{
    public PvPType pvpType;
}
