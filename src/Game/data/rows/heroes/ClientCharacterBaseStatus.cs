using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The base stats of a class at level 1, for allies, monsters or pets.</summary>
public sealed class ClientCharacterBaseStatus : CharacterStatusData
{
    public string ClassType { get; set { field = value; EClassType = Cell.Enum<CharacterClassType>(value); } } = "";
    public CharacterClassType EClassType { get; private set; }

    public string TargetType { get; set { field = value; ETargetType = Cell.Enum<CharacterGrowthTargetType>(value); } } = "";
    public CharacterGrowthTargetType ETargetType { get; private set; }

    /// <summary>Returns a copy for calculating a unit's stats, so that the table row stays unchanged.</summary>
    public ClientCharacterBaseStatus Copy() => (ClientCharacterBaseStatus)CopyRow();

    /// <summary>Increases the stats according to level and promotion. The maximum HP only gets half of the promotion bonus.</summary>
    public void ChangeGrowthRate(
        int level, ClientCharacterGrowthRate characterGrowthRate, ClientCharacterPromotion? promotion)
    {
        var promoted = promotion?.StatusIncreaseRate ?? 0f;
        foreach (var stat in CodeHelper.GetBaseStatusType())
        {
            var growth = characterGrowthRate.GetStatusDictValue(stat);
            if (growth <= 0f) continue;
            var bonus = stat == CharacterStatusType.MaxHp ? promoted / 2f : promoted;
            SetStatusDictValue(stat, GetActualStatusValue(stat) * ((level - 1) * growth + bonus + 1f));
        }
    }
}
