using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The heroes in the slots of each preset. Slots that were emptied keep their records.</summary>
public sealed partial class ServerDataStore
{
    public void SetBattleFormation(List<ServerBattleSquad> squad) => battleSquad = squad;

    public void SetCharacterFormation(List<ServerBattleSquad> squad) => SetBattleFormation(squad);

    public List<ServerBattleSquad> GetBattleSquad() => battleSquad;

    public List<ServerBattleSquad> GetBattleSquadPresetId(int presetId) => battleSquad.FindAll(slot => slot.presetId == presetId);

    public ServerBattleSquad? GetBattleSquad(int presetId, int characterId) =>
        battleSquad.Find(slot => slot.presetId == presetId && slot.characterId == characterId);

    public void ReleaseSquadMember(int presetId, int formationId)
    {
        if (battleSquad.Find(slot => slot.presetId == presetId && slot.formationId == formationId) is { } slot) slot.characterId = 0;
    }

    public void ReleaseAllSquadMember(int presetId)
    {
        foreach (var slot in GetBattleSquadPresetId(presetId)) slot.characterId = 0;
    }

    /// <summary>Removes the slots of a preset, including those for artifacts and pets.</summary>
    public void RemoveBattleFormationPreset(int presetId)
    {
        battleSquad.RemoveAll(slot => slot.presetId == presetId);
        battleFormationArtifacts.RemoveAll(slot => slot.presetId == presetId);
        battleFormationPets.RemoveAll(slot => slot.presetId == presetId);
    }

    /// <summary>Whether all slots of the last selected preset are filled. Presets for the stages' total war mode have twice as many slots.</summary>
    public bool IsFullBattleSquadMember()
    {
        var presetId = ClientLocalDataStore.Instance.LastSelectedPresetId;
        return CountMembers(presetId) >= SquadPresets.SizeOf(presetId);
    }

    /// <summary>Whether the preset contains enough heroes for one squad. Presets for the stages' total war mode have room for two squads.</summary>
    public bool IsFullBattleSquadMember(int presetId) => CountMembers(presetId) >= GameFixedConfig.MAX_CHARACTER_SQUAD_MEMBER_COUNT;

    /// <summary>Whether a formation is saved for the mode. One hero is enough.</summary>
    public bool IsFullSavedSquadMember(int savedFormationBattleMode) => savedFormation.savedFormationPreset.Exists(
        member => member.battleMode == savedFormationBattleMode && member.characterId != 0);

    private int CountMembers(int presetId) => battleSquad.Count(slot => slot.presetId == presetId && slot.characterId != 0);
}
