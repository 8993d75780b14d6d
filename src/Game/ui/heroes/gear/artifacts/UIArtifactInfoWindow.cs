using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIArtifactInfoWindow : UILobbyWindowBase
{
    public int did;
    public int presetId;
    public PresetBattleMode presetBattleMode;

    public void PlayLevelUpEffect() => throw new NotImplementedException();
}
