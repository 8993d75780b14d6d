namespace Karvex.UI.Window;

public sealed class UILobbyMainWindow : UILobbyWindowBase
{
    public void SetOneLineText(string name, string msg, bool isGuildText) => throw new NotImplementedException();
}
