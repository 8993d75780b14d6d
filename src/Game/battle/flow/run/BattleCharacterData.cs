using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Battle;

public enum BattleCharacterPlace
{
    WaitingRoom = 0,
    BattleGround = 1,
}

/// <summary>A hero of the run, on the bench or on the board. The hero's unit has the same uid.</summary>
public sealed class BattleCharacterData
{
    public int uid;
    public ServerCharacterData characterData = null!;
    public BattleCharacterPlace place;

    /// <summary>The index of the hero's slot on the bench; -1 if the hero is on the board.</summary>
    public int waitingPositionIndex = -1;

    /// <summary>The index of the hero's cell, counted along rows of four cells; -1 on the bench.</summary>
    public int groundPositionIndex = -1;

    public List<BattleItem> equipItems = [];
    public List<SynergyType> synergies = [];

    /// <summary>Whether the hero is an object, such as a scarecrow. Objects don't merge, wear items or count towards the squad's size.</summary>
    public bool isFixedType;

    public bool isArtifactScarecrow;
    public float artifactScarecrowHpRate;

    /// <summary>Stat changes that were won in this run and last until its end.</summary>
    public List<ChangeStatusInfo> eternalChangeStatusInfos = [];

    /// <summary>The battle grade, from 1 to 5. Two copies with the same grade merge into one hero of the next grade.</summary>
    public int Grade { get; set; } = 1;

    /// <summary>Returns half of the price of all copies that a merge to this grade needs, rounded down.</summary>
    public int GetSellPrice() => GameFixedConfig.BATTLE_CHARACTER_COST * BattleData.GetCombinedCharacterCount(Grade) / 2;

    public void IncreaseGrade(int value) => Grade += value;
}
