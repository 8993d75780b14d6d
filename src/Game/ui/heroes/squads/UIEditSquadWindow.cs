/*
 * Adds a battle mode, a list of synergy types and a tab type to the lobby window. The list starts
 * empty, not null.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIEditSquadWindow : UILobbyWindowBase
{
    public PresetBattleMode presetBattleMode;
    public List<SynergyType> limitedSynergyTypeList = [];
    public UICharacterListTabType reservedTabType;

    public void ChangeTab(UICharacterListTabType tabType) => throw new NotImplementedException();

    public int GetChangedPositionCharacterId(int characterId, int changeValue) => throw new NotImplementedException();
}
