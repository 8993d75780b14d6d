namespace Karvex.UI.Window;

public sealed class UICustomSummonCharacterSelectWindow : UILobbyWindowBase
{
    public int pickupId;
}
