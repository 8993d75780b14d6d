namespace Karvex.UI.Window;

public sealed class UIExclusiveWeaponSellRuneWindow : UILobbyWindowBase
{
    public void ResetSelectedInfo() => throw new NotImplementedException();
}
