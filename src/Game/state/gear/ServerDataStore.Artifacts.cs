using Engine;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public List<ServerArtifactData> GetArtifacts() => artifacts;

    public void SetArtifact(List<ServerArtifactData> artifacts)
    {
        this.artifacts = artifacts;
        MakeTrialArtifacts();
    }

    public void ChangeArtifact(ServerArtifactData? artifact) => artifacts.Upsert(artifact, static one => one.did);

    public void ChangeArtifact(List<ServerArtifactData> changed) => changed.ForEach(ChangeArtifact);

    /// <summary>Returns the first artifact with this effect in one of the player's own presets, or null.</summary>
    /// <param name="spawnType">The side that determines the artifact's grade. The preset is always one of the player's own.</param>
    public ClientArtifactData? GetFormationArtifactByType(
        int presetId, ArtifactEffectType effectType, BattleSpawnType spawnType, SceneType sceneType)
    {
        foreach (var slot in battleFormationArtifacts)
        {
            if (slot.presetId != presetId) continue;
            var held = sceneType.IsFoughtWithOwnHeroes() ? GetArtifact(spawnType, slot.did) : GetTrialArtifact(slot.did);
            if (GetEffect(held, effectType) is { } row) return row;
        }

        return null;
    }

    /// <summary>Returns all artifacts with this effect in the formation of one side.</summary>
    public List<ClientArtifactData> GetFormationArtifactsByType(
        int presetId, ArtifactEffectType effectType, BattleSpawnType spawnType)
    {
        var rows = new List<ClientArtifactData>();
        foreach (var slot in GetFormationArtifacts(spawnType, presetId))
            if (GetEffect(GetArtifact(spawnType, slot.did), effectType) is { } row) rows.Add(row);
        return rows;
    }

    /// <summary>Decides at random whether an artifact makes this refresh of the battle shop free.</summary>
    public bool DiceFreeBattleCharacterShop()
    {
        var presetId = ClientLocalDataStore.Instance.LastSelectedPresetId;
        var chance = GetFormationArtifactByType(
            presetId, ArtifactEffectType.FreeRefreshChance, BattleSpawnType.OwnPlayer, SceneType.None);
        return chance != null && chance.EffectValue >= World.Current.GameRandom.Percent();
    }

    private static ClientArtifactData? GetEffect(ServerArtifactData? artifact, ArtifactEffectType effectType) =>
        artifact != null && ClientDataStore.Instance.GetArtifact(artifact.did, artifact.grade) is { } row
        && row.EArtifactEffectType == effectType
            ? row
            : null;
}
