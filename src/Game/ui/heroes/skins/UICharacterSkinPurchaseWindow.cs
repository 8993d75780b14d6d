namespace Karvex.UI.Window;

public sealed class UICharacterSkinPurchaseWindow : UILobbyWindowBase
{
    public int characterId;
    public int skinId;
}
