namespace Karvex.UI.Window;

public sealed class UITrialEntranceWindow : UILobbyWindowBase
{
    public int selectedTrialId;
}
