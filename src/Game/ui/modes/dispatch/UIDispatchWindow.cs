namespace Karvex.UI.Window;

public sealed class UIDispatchWindow : UILobbyWindowBase
{
    public void PlayLevelUpEffect() => throw new NotImplementedException();
}
