namespace Karvex.UI.Window;

public sealed class UICustomSummonPetSelectWindow : UILobbyWindowBase
{
    public int pickupId;
}
