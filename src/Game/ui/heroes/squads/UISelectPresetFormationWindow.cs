/*
 * Adds a battle mode and a guild boss id to the lobby window.
 */
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UISelectPresetFormationWindow : UILobbyWindowBase
{
    public SavedFormationBattleMode battleMode;
    public int guildBossId;
}
