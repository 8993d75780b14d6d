namespace Karvex.UI.Window;

public sealed class UICharacterSkinWindow : UILobbyWindowBase
{
    public int characterId;
}
