/*
 * Carries a scene id and a difficulty for a lobby window.
 */
namespace Karvex.UI.Window;

public sealed class UIStageSweepSettingWindow : UILobbyWindowBase
{
    public int sceneId;
    public int difficulty;
}
