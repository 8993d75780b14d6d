namespace Karvex.UI.Window;

public sealed class UIAccessoryWindow : UILobbyWindowBase
{
    public int selectedCharacterId;
}
