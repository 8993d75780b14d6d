using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Battle;

public enum BattleCharacterPlace
{
    WaitingRoom = 0,
    BattleGround = 1,
}

/// <summary>One hero of the run, on the bench or on the ground. The unit that shows it carries the same uid.</summary>
public sealed class BattleCharacterData
{
    public int uid;
    public ServerCharacterData characterData = null!;
    public BattleCharacterPlace place;

    /// <summary>Bench slot; -1 on the ground.</summary>
    public int waitingPositionIndex = -1;

    /// <summary>Ground cell, four to a row; -1 on the bench.</summary>
    public int groundPositionIndex = -1;

    public List<BattleItem> equipItems = [];
    public List<SynergyType> synergies = [];

    /// <summary>Takes no place in the squad, never merges and wears nothing: the scarecrow of an artifact.</summary>
    public bool isFixedType;

    public bool isArtifactScarecrow;
    public float artifactScarecrowHpRate;

    /// <summary>Stat changes won in this run that last to its end.</summary>
    public List<ChangeStatusInfo> eternalChangeStatusInfos = [];

    /// <summary>1 to 5: two copies of one grade merge into one of the next.</summary>
    public int Grade { get; set; } = 1;

    /// <summary>Half of what its copies cost, rounded down.</summary>
    public int GetSellPrice() => GameFixedConfig.BATTLE_CHARACTER_COST * BattleData.GetCombinedCharacterCount(Grade) / 2;

    public void IncreaseGrade(int value) => Grade += value;
}
