namespace Karvex.Server.Data;

/// <summary>Progress on one stage; identified by scene, world difficulty and mode together.</summary>
public class ServerBattleScene
{
    public int sceneId;
    public int worldDifficulty;
    public int clearedRound; // Highest round cleared.
    public int clearDifficulty;
    public int mode; // StageBattleMode
    public bool rewarded;
}

/// <summary>A stage story already seen.</summary>
public class ServerBattleSceneStory
{
    public int storyId;
}

/// <summary>A started battle.</summary>
public class ServerStageBattle
{
    public string token = ""; // Sent back by the request that finishes the battle.
    public int sceneId;
}

public class ServerStageClearInfo
{
    public int sceneId;
    public int gold;
}

/// <summary>A claimed round reward.</summary>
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
