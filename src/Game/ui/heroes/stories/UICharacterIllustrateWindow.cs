namespace Karvex.UI.Window;

public sealed class UICharacterIllustrateWindow : UILobbyWindowBase
{
    public int characterId;
}
