namespace Karvex.Server.Data;

public class ServerDailyDungeon
{
    public int entranceType; // DailyDungeonType
    public int entranceCount; // Entries left.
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
    public string limitedSynergies = ""; // Synergy types joined with "@".
}

public class ServerAlchemistDungeon
{
    public int clearNodeId;
    public int resetCount;
    public bool isSelectableBuff; // A choice of buff is pending.
}

/// <summary>A buff held.</summary>
public class ServerAlchemistDungeonBuff
{
    public int order;
    public int buffId;
}

/// <summary>A buff offered for choice.</summary>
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
    public long lastReceivedTime; // Unix ms.
}

public class ServerDispatchCharacter
{
    public int position;
    public int characterId; // 0 marks an empty slot.
}
