using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A mission of a stage, which gives an extra reward.</summary>
public sealed class ClientStageBattleMission : RewardRow
{
    public int SceneId { get; set; }
    public int Difficulty { get; set; }

    /// <summary>The number that identifies the mission when a battle reports it as completed.</summary>
    public int Order { get; set; }

    public string MissionType { get; set { field = value; EMissionType = Cell.Enum<StageBattleMissionType>(value); } } = "";
    public StageBattleMissionType EMissionType { get; private set; }
}
