namespace Karvex.UI.Window;

public sealed class UISellAccessoryWindow : UILobbyWindowBase
{
    public void ResetSelectedInfo() => throw new NotImplementedException();
}
