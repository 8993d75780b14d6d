namespace Karvex.LocalServer.Players;

/// <summary>Creates and cleans up presets (saved squads). Each kind of preset has its own range of ids. Empty slots are saved too.</summary>
internal static class Presets
{
    public const int Trial = GameFixedConfig.TRIAL_DUNGEON_SQUAD_PRESET_START_ID;

    /// <summary>Returns the ids of all presets except the trial's preset, which is created when it is needed.</summary>
    public static IEnumerable<int> All(ClientDataStore data) =>
    [
        .. Enumerable.Range(1, data.GetGameConfigValueInt("MaxSquadPresetCount")),
        .. Enumerable.Range(GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID, GameFixedConfig.PVP_TOTAL_WAR_SQUAD_COUNT),
        .. Enumerable.Range(GameFixedConfig.TOTAL_WAR_SQUAD_PRESET_START_ID, GameFixedConfig.MAX_PAGE_NUM_TOTAL_WAR),
        .. Enumerable.Range(GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID, GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_COUNT),
    ];

    public static void AddMissing(ClientDataStore data, Squads squads)
    {
        foreach (var preset in All(data))
        {
            if (!squads.members.Exists(slot => slot.presetId == preset)) Add(squads, preset);
        }
    }

    /// <summary>Creates the trial's preset if it is missing, because both client and server delete it after a victory.</summary>
    public static void AddTrial(Squads squads)
    {
        if (!squads.members.Exists(static slot => slot.presetId == Trial)) Add(squads, Trial);
    }

    /// <summary>Removes artifacts from the trial's preset if trials no longer lend them.</summary>
    public static void KeepLent(ClientDataStore data, Squads squads)
    {
        foreach (var slot in squads.artifacts)
            if (slot.presetId == Trial && !TrialLoans.HasArtifact(data, slot.did)) slot.did = 0;
    }

    private static void Add(Squads squads, int preset)
    {
        squads.members.AddRange(Enumerable.Range(1, SquadPresets.SizeOf(preset)).Select(slot => new ServerBattleSquad { presetId = preset, formationId = slot }));
        squads.artifacts.AddRange(Enumerable.Range(0, GameFixedConfig.MAX_SQUARD_ARTIFACT_COUNT)
            .Select(slot => new ServerBattleFormationArtifact { presetId = preset, position = slot }));
        squads.pets.AddRange(Enumerable.Range(0, GameFixedConfig.MAX_SQUARD_PET_COUNT)
            .Select(slot => new ServerBattleFormationPet { presetId = preset, position = slot }));
    }
}
