using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Scenes;

/// <summary>The squad that was chosen last stands around the fire.</summary>
public sealed partial class LobbyMain
{
    private readonly List<UILobbyCampCharacter> lobbyCampCharacters = [];

    public void LoadCampCharacters()
    {
        CreateLobbyCampCharacter();
        // Trials lend their heroes.
        var presetId = Device.IsLastSelectedTrialPresetId() ? 1 : Device.LastSelectedPresetId;
        var squad = State.GetBattleSquadPresetId(presetId);
        for (var i = 0; i < lobbyCampCharacters.Count; i++)
        {
            var hero = lobbyCampCharacters[i];
            hero.Object.IsActive = i < squad.Count && squad[i].characterId != 0;
            if (!hero.Object.IsActive) continue;
            hero.Load(squad[i].characterId);
            hero.SetSortOrder(CodeHelper.GetLobbySpineSortOrder(hero.Object));
        }
    }

    private void CreateLobbyCampCharacter()
    {
        if (lobbyCampCharacters.Count > 0) return;
        foreach (var place in characterSpawnParent.GetComponentsInChildren<UILobbyCampCharacterSpawn>(includeHidden: true))
        {
            if (UILobbyCampCharacter.Create(characterSpawnParent) is not { } hero) return;
            hero.Object.IsActive = false;
            hero.Object.Position = place.Object.Position;
            hero.SetAnimDirection(place.animDirection);
            lobbyCampCharacters.Add(hero);
        }

        lobbyCampCharacters.Sort((a, b) => b.Object.Position.Y.CompareTo(a.Object.Position.Y));
        DrawLowerOnesInFront();
    }

    /// <summary>The fire stands among the heroes.</summary>
    private void DrawLowerOnesInFront()
    {
        var fromTheBack = characterSpawnParent.Children.OrderByDescending(child => child.Position.Y).ToList();
        for (var i = 0; i < fromTheBack.Count; i++) fromTheBack[i].SiblingIndex = i;
    }
}
