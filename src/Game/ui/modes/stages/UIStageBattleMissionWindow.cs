/*
 * Carries a scene id for a lobby window without further logic.
 */
namespace Karvex.UI.Window;

public sealed class UIStageBattleMissionWindow : UILobbyWindowBase
{
    public int sceneId;
}
