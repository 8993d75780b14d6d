using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A reward that can drop in a stage, a daily dungeon or the battleground.</summary>
public sealed class ClientSceneDrop
{
    private RewardType rewardType;
    private bool isShowInWorldNode;

    public int SceneId { get; set; }

    public string WorldDifficulty { get; set { field = value; EWorldDifficulty = Cell.Enum<WorldDifficulty>(value); } } = "";
    public WorldDifficulty EWorldDifficulty { get; private set; }

    public int Difficulty { get; set; }

    /// <summary>Unused column.</summary>
    public int Id { get; set; }

    /// <summary>Unused column.</summary>
    public string DropType { set => SceneDropType = Cell.Enum<SceneDropType>(value); }
    public SceneDropType SceneDropType { get; private set; }

    public string RewardType { set => rewardType = Cell.Enum<RewardType>(value); }
    public int DropId { get; set; }

    /// <summary>The chance in hundredths of a percent.</summary>
    public int Rate { get; set; }

    /// <summary>The minimum count. The range from minimum to maximum is used only if <see cref="Count"/> is below 1.</summary>
    public int MinCount { get; set; }

    public int MaxCount { get; set; }

    /// <summary>Unused column.</summary>
    public string ItemGrade { set => eItemGrade = Cell.Enum<ItemGrade>(value); }
    public ItemGrade eItemGrade { get; private set; }

    public string RuneGrade { get; set { field = value; ERuneGrade = Cell.Enum<RuneGrade>(value); } } = "";
    public RuneGrade ERuneGrade { get; private set; }

    /// <summary>Unused column.</summary>
    public int IsShowInWorldNode { set => isShowInWorldNode = value != 0; }

    public int Count { get; set; }
    public int IsFirstReward { get; set; }
    public int IsRoundReward { get; set; }

    /// <summary>The event that the drop belongs to; 0 for none.</summary>
    public int EventId { get; set; }

    public RewardType GetRewardType() => rewardType;

    public bool GetShowInWorldNode() => isShowInWorldNode;
}
