using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>
/// What a side has brought into this battle. Whoever asks the store for artifacts or masteries during a battle, be it for stats, a panel or
/// a text, asks with its side, squad and scene: what the player has looked at in the lobby since the squad was saved changes nothing.
/// </summary>
public readonly record struct Loadout(BattleSpawnType Side, TeamType Team)
{
    private static ServerDataStore Store => ServerDataStore.Instance;
    private static BattleMapManager Board => BattleMapManager.Instance;

    /// <summary>The player's: the chosen squad, or the formation that was saved for the mode.</summary>
    public static Loadout Own =>
        new(Board.SceneType.IsFoughtBySavedFormation() ? BattleSpawnType.PvPFormation : BattleSpawnType.OwnPlayer, TeamType.Blue);

    public SceneType Scene => Board.SceneType;

    /// <summary>Only the player's own squads have presets.</summary>
    public int PresetId => ClientLocalDataStore.Instance.LastSelectedPresetId;

    /// <summary>Of the player's squads the one that fights, or from which the formation was set up.</summary>
    public int SquadId => Store.GetMastery(Side, PresetId).FirstOrDefault()?.presetId ?? PresetId;

    /// <summary>Each squad of a total war has been saved apart: under which mode. 0 in other battles.</summary>
    public int TotalWarMode => Scene == SceneType.PvPBattleTotalWar ? Board.GetTotalWarMode(Team) : 0;

    /// <summary>The artifacts, each at the grade at which it fights: in a trial they are lent.</summary>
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
