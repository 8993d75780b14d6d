/*
 * Holds the columns of a buff card and turns them into lists of stat, status effect and skill
 * changes. The setters of the id and value columns parse their text at once, and the Get methods
 * pair ids with values by index on first use, then cache the result. The caches are never cleared,
 * so set every column before the first Get call; a later change would not show.
 */
using Karvex.Battle;

namespace Karvex.Data.Client;

/// <summary>A buff card that strengthens one synergy.</summary>
public sealed class ClientAlchemistDungeonBuff : StatusChangeRow
{
    private List<int> enhanceSkillIds = [];
    private List<float> enhanceSkillPowers = [];
    /// <summary>
    /// Null means not built yet. An empty list counts as built and is not built again.
    /// </summary>
    private List<ChangeStatusInfo>? changeStatusInfos;
    private List<EnhanceSynergyStatusEffectInfo>? statusEffectInfos;
    private List<EnhanceSynergySkillInfo>? skillInfos;

    public int Id { get; set; }
    public string NameText { get; set; } = "";
    public string DescText { get; set; } = "";

    public string SynergyType { get; set { field = value; ESynergyType = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType ESynergyType { get; private set; }

    public string TargetType { get; set { field = value; ETargetType = Cell.Enum<SynergyTargetType>(value); } } = "";
    public SynergyTargetType ETargetType { get; private set; }

    public string EnhanceStatusEffectIds { get; set { field = value; EnhanceStatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> EnhanceStatusEffectIdList { get; private set; } = [];

    public string EnhanceStatusEffectValues { get; set { field = value; EnhanceStatusEffectValueList = Cell.Floats(value); } } = "";
    public List<float> EnhanceStatusEffectValueList { get; private set; } = [];

    public string EnhanceSkillIds { get; set { field = value; enhanceSkillIds = Cell.Ints(value); } } = "";
    public string EnhanceSkillPowers { get; set { field = value; enhanceSkillPowers = Cell.Floats(value); } } = "";

    // Created once. Every call returns the same list, so callers must not change it.

    public override List<ChangeStatusInfo> GetChangeStatusInfos() => changeStatusInfos ??= base.GetChangeStatusInfos();

    /// <summary>
    /// Zip stops at the shorter list, so three ids with two values give two entries and the third
    /// id is dropped without an error.
    /// </summary>
    public List<EnhanceSynergyStatusEffectInfo> GetEnhanceSynergyStatusEffectInfos() =>
        statusEffectInfos ??= [.. EnhanceStatusEffectIdList.Zip(EnhanceStatusEffectValueList,
            (id, value) => new EnhanceSynergyStatusEffectInfo { statusEffectId = id, enhanceValue = value })];

    public List<EnhanceSynergySkillInfo> GetEnhanceSynergySkillInfos() =>
        skillInfos ??= [.. enhanceSkillIds.Zip(enhanceSkillPowers,
            (id, value) => new EnhanceSynergySkillInfo { skillId = id, enhanceValue = value })];
}
