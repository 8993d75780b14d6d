using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Data.Client;

/// <summary>Builds a stat block from table rows and modifiers.</summary>
public partial class CharacterStatusData
{
    private static readonly Comparison<ChangeStatusInfo> PercentFirst =
        (a, b) => (int)b.changeStatusType - (int)a.changeStatusType;

    /// <summary>Copies the level, projectile and base values of another stat block. Sets the HP to the maximum and the MP to 0.</summary>
    public void SetData(CharacterStatusData growthData)
    {
        Level = growthData.Level;
        ProjectileName = growthData.ProjectileName;
        baseValues = growthData.baseValues;
        Hp = growthData.MaxHp;
        Mp = 0f;
    }

    /// <summary>Returns a new stat block with the same base values, but without buffs, shields, owner or listeners.</summary>
    public CharacterStatusData Clone() =>
        new() { ProjectileName = ProjectileName, Level = Level, Size = Size, baseValues = baseValues };

    /// <summary>Returns a full copy of a table row.</summary>
    protected CharacterStatusData CopyRow()
    {
        var copy = (CharacterStatusData)MemberwiseClone();
        copy.shieldInfos = [];
        return copy;
    }

    /// <summary>Adds the actual values of another stat block to the base values of this one.</summary>
    public void MergeStatus(CharacterStatusData statusData)
    {
        for (var stat = Stat.None; (int)stat < StatValues.Count; stat++)
            ChangeStatusDictValue(stat, statusData.GetActualStatusValue(stat));
    }

    /// <summary>
    /// Applies modifiers and refills the HP. Sorts the list, because percentages must come before amounts.
    /// </summary>
    public void ChangeStatus(List<ChangeStatusInfo> statusInfos)
    {
        statusInfos.Sort(PercentFirst);
        foreach (var info in statusInfos) ChangeStatus(info);
        InitStatusValues();
    }

    public void ChangeMainStatusRate(float rate)
    {
        this[Stat.MaxHp] = MaxHp * rate;
        InitStatusValues();
        PhysicalAttackPower *= rate;
        PhysicalDefencePower *= rate;
        MagicalAttackPower *= rate;
        MagicalDefencePower *= rate;
    }

    public void ApplyPowerBuff(float buffRate)
    {
        PhysicalAttackPower *= 1f + buffRate;
        MagicalAttackPower *= 1f + buffRate;
    }

    public void InitStatusValues() => Hp = MaxHp;

    private void ChangeStatus(ChangeStatusInfo info)
    {
        var (stat, kind) = (info.statType, info.changeStatusType);
        var isPercent = kind == ChangeStatusType.Percent;
        if (isPercent ? stat.IsCalculateBySelfPercentage() : stat.IsChangeOnlyPercent())
            this[stat] *= 1f + info.statValue;
        else if (isPercent || kind == ChangeStatusType.Value || stat.IsChangeOnlyValue())
            this[stat] += info.statValue;
        if (stat == Stat.StartMp && kind == ChangeStatusType.Value) Mp += info.statValue;
    }
}
