using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Scenes;

/// <summary>The squad that was chosen last stands around the fire, or the first one while that is empty.</summary>
public sealed partial class LobbyMain
{
    private List<UILobbyCampCharacter> lobbyCampCharacters = [];

    public void LoadCampCharacters()
    {
        if (lobbyCampCharacters.Count == 0) lobbyCampCharacters = UILobbyCampCharacter.CreateAll(characterSpawnParent);
        var squad = State.GetBattleSquadPresetId(Device.LobbyPresetId);
        if (squad.TrueForAll(place => place.characterId == 0)) squad = State.GetBattleSquadPresetId(1);
        for (var i = 0; i < lobbyCampCharacters.Count; i++)
        {
            var hero = lobbyCampCharacters[i];
            hero.Object.IsActive = i < squad.Count && squad[i].characterId != 0;
            if (!hero.Object.IsActive) continue;
            hero.Load(squad[i].characterId);
            hero.SetSortOrder(CodeHelper.GetLobbySpineSortOrder(hero.Object));
        }
    }
}
