using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Which hero stands in which slot of which preset. Emptied slots keep their records.</summary>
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

    /// <summary>Removes the slots themselves, also those of its artifacts and pets.</summary>
    public void RemoveBattleFormationPreset(int presetId)
    {
        battleSquad.RemoveAll(slot => slot.presetId == presetId);
        battleFormationArtifacts.RemoveAll(slot => slot.presetId == presetId);
        battleFormationPets.RemoveAll(slot => slot.presetId == presetId);
    }

    /// <summary>Of the preset selected last; those for total war hold twice as many.</summary>
    public bool IsFullBattleSquadMember()
    {
        var presetId = ClientLocalDataStore.Instance.LastSelectedPresetId;
        return CountMembers(presetId) >= SquadPresets.SizeOf(presetId);
    }

    /// <summary>One squad full of heroes, whatever the preset could hold.</summary>
    public bool IsFullBattleSquadMember(int presetId) => CountMembers(presetId) >= GameFixedConfig.MAX_CHARACTER_SQUAD_MEMBER_COUNT;

    /// <summary>A saved formation is ready with its first hero.</summary>
    public bool IsFullSavedSquadMember(int savedFormationBattleMode) => savedFormation.savedFormationPreset.Exists(
        member => member.battleMode == savedFormationBattleMode && member.characterId != 0);

    private int CountMembers(int presetId) => battleSquad.Count(slot => slot.presetId == presetId && slot.characterId != 0);
}
