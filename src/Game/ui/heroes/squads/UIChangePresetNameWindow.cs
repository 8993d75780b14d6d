/*
 * Adds the id of a preset to the lobby window.
 */
namespace Karvex.UI.Window;

public sealed class UIChangePresetNameWindow : UILobbyWindowBase
{
    public int presetId;
}
