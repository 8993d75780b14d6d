using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Skills and status effects.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientSkillData> skills = new();
    private Table<ClientSkillLevelData> skillLevelData = new();
    private Table<ClientStatusEffectData> statusEffects = new();
    private Table<ClientStatusEffectLevelData> statusEffectLevelData = new();

    public ClientSkillData? GetSkillData(int skillId) => skills.First(static row => row.Id, skillId);

    /// <summary>
    /// Returns a copy of a skill with the values of a level. Level 0 and unknown levels keep the values of the skill's
    /// own row.
    /// </summary>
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
