namespace Karvex.Server.Data;

/// <summary>The player's progress in a stage or daily dungeon. Scene, world difficulty and mode together identify the record.</summary>
public class ServerBattleScene
{
    public int sceneId;
    public int worldDifficulty;
    public int clearedRound; // The highest round that the player has cleared. Only used for stages.
    public int clearDifficulty; // The highest difficulty that the player has cleared. Only used for daily dungeons.
    public int mode; // StageBattleMode
    public bool rewarded;
}

/// <summary>A stage story that the player has seen.</summary>
public class ServerBattleSceneStory
{
    public int storyId;
}

/// <summary>A battle that has started.</summary>
public class ServerStageBattle
{
    public string token = ""; // Most requests that end a battle must contain it.
    public int sceneId;
}

public class ServerStageClearInfo
{
    public int sceneId;
    public int gold;
}

/// <summary>A claimed reward for clearing a round.</summary>
public class ServerStageRoundReward
{
    public int sceneId;
    public int difficulty;
    public int round;
}

public class ServerStageBattleMission
{
    public int sceneId;
    public int worldDifficulty;
    public int order;
    public bool rewarded;
    public bool succeed;
}
