using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>
/// Identifies the artifacts and masteries of one side. During a battle, use these properties to find them in <see cref="ServerDataStore"/>,
/// because the store also contains the artifacts and masteries of other squads.
/// </summary>
public readonly record struct Loadout(BattleSpawnType Side, TeamType Team)
{
    private static ServerDataStore Store => ServerDataStore.Instance;
    private static BattleMapManager Board => BattleMapManager.Instance;

    /// <summary>The player's loadout: the chosen squad, or the formation that was saved for the mode.</summary>
    public static Loadout Own =>
        new(Board.SceneType.IsFoughtBySavedFormation() ? BattleSpawnType.PvPFormation : BattleSpawnType.OwnPlayer, TeamType.Blue);

    public SceneType Scene => Board.SceneType;

    /// <summary>The selected preset. Only the player's own squads have presets.</summary>
    public int PresetId => ClientLocalDataStore.Instance.LastSelectedPresetId;

    /// <summary>The id of the squad in this battle, or of the squad that the saved formation is based on.</summary>
    public int SquadId => Store.GetMastery(Side, PresetId).FirstOrDefault()?.presetId ?? PresetId;

    /// <summary>The mode of the current squad in a total war, where each squad is saved with its own mode; 0 in other battles.</summary>
    public int TotalWarMode => Scene == SceneType.PvPBattleTotalWar ? Board.GetTotalWarMode(Team) : 0;

    /// <summary>Returns the artifacts with the grades that they have in this battle. In a trial, the player fights with borrowed artifacts.</summary>
    public IEnumerable<ClientArtifactData> GetArtifacts()
    {
        foreach (var slot in Store.GetFormationArtifacts(Side, PresetId))
        {
            if (TotalWarMode != 0 && slot.battleMode != TotalWarMode) continue;
            var held = Scene.IsFoughtWithOwnHeroes() ? Store.GetArtifact(Side, slot.did) : Store.GetTrialArtifact(slot.did);
            if (held != null && ClientDataStore.Instance.GetArtifact(held.did, held.grade) is { } row)
                yield return row;
        }
    }

    public ClientArtifactData? FindArtifact(ArtifactEffectType effectType) =>
        GetArtifacts().FirstOrDefault(row => row.EArtifactEffectType == effectType);
}
