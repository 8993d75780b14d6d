using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>One round of a run.</summary>
public sealed class ClientStageRound
{
    public string SceneType { get; set { field = value; ESceneType = Cell.Enum<SceneType>(value); } } = "";
    public SceneType ESceneType { get; private set; }

    public string RoundType { get; set { field = value; ERoundType = Cell.Enum<StageRoundType>(value); } } = "";
    public StageRoundType ERoundType { get; private set; }

    public int Round { get; set; }

    /// <summary>The grade that determines which items the round drops or offers.</summary>
    public int BattleItemGrade { get; set; }

    /// <summary>The battle gold for clearing the round.</summary>
    public int RewardGold { get; set; }

    public string ResourceIcon { get; set; } = "";

    /// <summary>Nonzero if the row is for stages with ten rounds instead of twenty.</summary>
    public int Is10Round { get; set; }

    public bool Is10RoundBool() => Is10Round != 0;
}
