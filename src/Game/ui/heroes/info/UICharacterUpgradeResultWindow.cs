namespace Karvex.UI.Window;

public sealed class UICharacterUpgradeResultWindow : UILobbyWindowBase
{
    public int characterId;
    public int grade;
}
