using Karvex.Server.Data;

namespace Karvex.UI.Window;

public sealed class UIChatUserInfoWindow : UICommonWindowBase
{
    public ServerChatMessage? chatMessage;
}
