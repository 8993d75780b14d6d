using Engine;
using Karvex.Global;

namespace Karvex.UI.Window;

public sealed class UILobbyOptionWindow : UILobbyWindowBase
{
    [SetByCode]
    public CommonObject? commonObject;
}
