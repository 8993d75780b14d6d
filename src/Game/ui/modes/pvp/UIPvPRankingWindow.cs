using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIPvPRankingWindow : UILobbyWindowBase
{
    public PvPType pvpType;
}
