namespace Karvex.UI.Window;

public sealed class UIPetInfoWindow : UILobbyWindowBase
{
    public int petId;
    public int presetId;

    public void PlayLevelUpEffect() => throw new NotImplementedException();
}
