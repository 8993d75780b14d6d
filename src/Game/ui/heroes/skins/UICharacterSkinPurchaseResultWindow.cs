namespace Karvex.UI.Window;

public sealed class UICharacterSkinPurchaseResultWindow : UILobbyWindowBase
{
    public int characterId;
    public int skinId;
}
