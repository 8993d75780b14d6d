namespace Karvex.UI.Window;

public sealed class UICharacterScoreWindow : UILobbyWindowBase
{
    public int characterId;
}
