using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Shows heroes at the lobby's campfire: the last selected ordinary squad, or the first squad if that one is empty.</summary>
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
            hero.Object.IsActive = i < squad.Count && squad[i].characterId != 0 && !IsNarrating(squad[i].characterId);
            if (!hero.Object.IsActive) continue;
            hero.Load(squad[i].characterId);
            hero.SetSortOrder(CodeHelper.GetLobbySpineSortOrder(hero.Object));
        }
    }

    /// <summary>Whether the hero explains a tutorial at the moment. The tutorial shows the hero in front of the camp.</summary>
    private bool IsNarrating(int characterId) => characterId == UITutorialWindow.AideId && windowController.IsOpenedWindow<UITutorialWindow>();
}
