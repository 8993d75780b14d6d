using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIEventBossDungeonWindow : UILobbyWindowBase
{
    public GameEventType eventType;
    public int subId;
}
