using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Checks, saves and returns the player's formations.</summary>
/// <remarks>Responses must contain only the formations of the requested modes, because the client doesn't always filter them by mode.</remarks>
internal static class SavedFormations
{
    private const int Cells = GameFixedConfig.BATTLE_ROOM_CAPACITY;

    public static SavedFormation Of(Player player, params int[] modes)
    {
        var saved = player.Formations.saved.Only(modes);
        saved.savedFormationMastery = [.. modes.SelectMany(mode => MasteryOf(player, mode))];
        return saved;
    }

    public static bool Stands(Player player, PvPType type) =>
        SavedFormationModes.Of(type).All(mode => player.Formations.saved.savedFormation.Exists(one => one.battleMode == mode));

    public static void Save(Call call, int mode, int presetId, List<ServerSavedFormationCharacter> heroes)
    {
        Refusal.Unless(mode != 0 && Enum.IsDefined((SavedFormationBattleMode)mode));
        Check(call, heroes);
        if (mode is not ((int)SavedFormationBattleMode.PvP_TotalWar or (int)SavedFormationBattleMode.PvP_TotalWar2))
        {
            Replace(call.Player, mode, presetId, heroes);
            return;
        }

        const int First = GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID;
        Replace(call.Player, (int)SavedFormationBattleMode.PvP_TotalWar, First, heroes.FindAll(one => one.phase != 2));
        Replace(call.Player, (int)SavedFormationBattleMode.PvP_TotalWar2, First + 1, heroes.FindAll(one => one.phase == 2));
    }

    private static void Check(Call call, List<ServerSavedFormationCharacter> heroes)
    {
        Refusal.Unless(heroes.Count > 0 && heroes.Select(one => (one.phase, one.positionIndex)).Distinct().Count() == heroes.Count);
        foreach (var hero in heroes)
        {
            Refusal.Unless(MayStand(call, hero.characterId));
            Refusal.Unless(hero.positionIndex is >= 0 and < Cells && hero.phase is 1 or 2);
            Refusal.Unless(hero.battleGrade is >= 1 and <= GameFixedConfig.MAX_BATTLE_CHARACTER_GRADE);
            Refusal.Unless(hero.equipItemIds.Length == 0
                || hero.equipItemIds.Split('@') is { Length: <= GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT } ids
                && Array.TrueForAll(ids, id => int.TryParse(id, out var item) && call.Data.GetBattleItem(item) != null));
        }
    }

    /// <summary>
    /// Removes the scarecrows of artifacts that the player no longer has. If this empties a formation, the player must set it up again.
    /// </summary>
    public static void RemoveLostScarecrows(Call call)
    {
        var saved = call.Player.Formations.saved;
        saved.savedFormation.RemoveAll(one => !MayStand(call, one.characterId));
        saved.savedFormationPreset.RemoveAll(one => !saved.savedFormation.Exists(hero => hero.battleMode == one.battleMode));
    }

    /// <summary>Whether a character can be in a formation, as one of the player's heroes or as a scarecrow that an artifact provides.</summary>
    private static bool MayStand(Call call, int characterId) => SquadRules.Owns(call.Player, characterId) || call.Player.Roster.artifacts.Exists(
        one => call.Data.GetArtifact(one.did, one.grade) is { EArtifactEffectType: ArtifactEffectType.Scarecrow } row
            && (int)row.EffectValue == characterId);

    private static void Replace(Player player, int mode, int presetId, List<ServerSavedFormationCharacter> heroes)
    {
        var (saved, squads, members) = (player.Formations.saved, player.Squads, SquadRules.Members(player, presetId));
        saved.savedFormation.RemoveAll(one => one.battleMode == mode);
        saved.savedFormationPreset.RemoveAll(one => one.battleMode == mode);
        saved.savedFormationArtifact.RemoveAll(one => one.battleMode == mode);
        saved.savedFormationPet.RemoveAll(one => one.battleMode == mode);
        saved.savedFormationMastery.RemoveAll(one => one.battleMode == mode);

        heroes.ForEach(one => one.battleMode = mode); // The client doesn't set the mode.
        saved.savedFormation.AddRange(heroes);
        saved.savedFormationPreset.AddRange(members.Select(
            one => new ServerSavedFormationPreset { formationId = one.formationId, characterId = one.characterId, battleMode = mode }));
        saved.savedFormationArtifact.AddRange(squads.artifacts.Where(one => one.presetId == presetId).Select(
            one => new ServerSavedFormationArtifact { position = one.position, did = one.did, battleMode = mode }));
        saved.savedFormationPet.AddRange(squads.pets.Where(one => one.presetId == presetId).Select(
            one => new ServerSavedFormationPet { position = one.position, did = one.did, battleMode = mode }));
        player.Formations.squads[mode] = presetId;
    }

    private static IEnumerable<ServerSavedFormationMastery> MasteryOf(Player player, int mode)
    {
        var squad = player.Formations.squads.TryGetValue(mode, out var kept) ? kept : GuessSquad(player, mode);
        return squad == 0 ? [] : SavedFormationModes.MasteryOf(squad, mode, player.Squads.mastery);
    }

    /// <summary>Guesses the preset from which a formation was saved, because earlier versions didn't always save the preset's id.</summary>
    private static int GuessSquad(Player player, int mode)
    {
        var saved = player.Formations.saved;
        if (saved.savedFormationMastery.Find(one => one.battleMode == mode) is { } mastery) return mastery.presetId;
        // The id is missing, so choose the preset that shares the most heroes with the formation.
        var heroes = saved.savedFormationPreset.FindAll(one => one.battleMode == mode);
        return player.Squads.members.Where(slot => heroes.Exists(one => (one.formationId, one.characterId) == (slot.formationId, slot.characterId)))
            .GroupBy(static slot => slot.presetId).MaxBy(static squad => squad.Count())?.Key ?? 0;
    }
}
