/*
 * Adds a mastery id and a preset id to the lobby window.
 */
namespace Karvex.UI.Window;

public sealed class UIMasteryInfoWindow : UILobbyWindowBase
{
    public int masteryId;
    public int presetId;

    public void PlayLevelUpEffect() => throw new NotImplementedException();
}
