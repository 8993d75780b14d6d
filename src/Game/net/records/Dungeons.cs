namespace Karvex.Server.Data;

public class ServerDailyDungeon
{
    public int entranceType; // DailyDungeonType
    public int entranceCount; // The number of attempts left.
    public int entranceCountMax;
}

public class ServerInfiniteTower
{
    public int floor;
}

public class ServerEventBossDungeon
{
    public int eventId;
    public int clearDifficulty;
    public int rewardDifficulty;
}

public class ServerTrialDungeon
{
    public int clearedStageId;
}

public class ServerTrialInfo
{
    public int stageId;
    public string limitedSynergies = ""; // The synergies that aren't allowed on this stage, separated by "@".
}

public class ServerAlchemistDungeon
{
    public int clearNodeId;
    public int resetCount;
    public bool isSelectableBuff; // Whether the player still has to choose a buff.
}

/// <summary>A buff that the player has.</summary>
public class ServerAlchemistDungeonBuff
{
    public int order;
    public int buffId;
}

/// <summary>A buff that the player can choose.</summary>
public class ServerAlchemistDungeonDrawnBuff
{
    public int order;
    public int buffId;
}

public class ServerAlchemistDungeonFormation
{
    public int presetId;
    public int entranceCount;
    public bool locked;
}

public class ServerDispatch
{
    public int level;
    public long lastReceivedTime; // Unix time in ms.
}

public class ServerDispatchCharacter
{
    public int position;
    public int characterId; // 0 if the slot is empty.
}
