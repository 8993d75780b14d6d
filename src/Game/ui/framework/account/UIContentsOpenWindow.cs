using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIContentsOpenWindow : UILobbyWindowBase
{
    public ContentsOpenType contentsOpenType;
}
