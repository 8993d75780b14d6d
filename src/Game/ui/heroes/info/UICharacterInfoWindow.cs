namespace Karvex.UI.Window;

public sealed class UICharacterInfoWindow : UILobbyWindowBase
{
    public int selectedCharacterId;

    public void PlayLevelUpEffect() => throw new NotImplementedException();
}
