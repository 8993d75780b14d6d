using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Table lookups for skills and status effects.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientSkillData> skills = new();
    private Table<ClientSkillLevelData> skillLevelData = new();
    private Table<ClientStatusEffectData> statusEffects = new();
    private Table<ClientStatusEffectLevelData> statusEffectLevelData = new();

    public ClientSkillData? GetSkillData(int skillId) => skills.First(static row => row.Id, skillId);

    /// <summary>Returns a copy of a skill with the values for the given level. If the level is unknown, the skill's own values stay.</summary>
    public ClientSkillData? GetSkillDataAtLevel(int skillId, int level)
    {
        var skill = GetSkillData(skillId)?.Copy();
        skill?.ChangeLevelData(GetSkillLevelData(skillId, level));
        return skill;
    }

    public ClientSkillLevelData? GetSkillLevelData(int skillId, int level) =>
        skillLevelData.First(static row => (row.Id, row.Level), (skillId, level));

    public ClientStatusEffectData? GetStatusEffectData(int statusEffectId) =>
        statusEffects.First(static row => row.Id, statusEffectId);

    public ClientStatusEffectLevelData? GetStatusEffectLevelData(int statusEffectId, int level) =>
        statusEffectLevelData.First(static row => (row.Id, row.Level), (statusEffectId, level));
}
