namespace Karvex.UI.Window;

public sealed class UIDispatchCharacterSelectWindow : UILobbyWindowBase
{
    public int position;
}
