namespace Karvex.Server.Data;

public class ServerCharacterData
{
    public int characterId;
    public int level;
    public int card; // Cards that the player has collected for promotions.
    public int grade; // 0 if the player doesn't own the hero yet.
    public int skinId;

    public bool IsOpen() => grade > 0;
}

/// <summary>A dice line, which is a random stat bonus that the player has rolled for a hero.</summary>
public class ServerCharacterDiceStatus
{
    public int characterDid;
    public int order;
    public int statusId;
    public bool isLock; // Whether the stat is locked, so that it stays the same when the player rolls again.
}

public class ServerCharacterSkin
{
    public int characterId;
    public int skinId;
}

public class ServerCharacterStoryReward
{
    public int characterId;
    public int grade;
}

public class ServerHeroScore
{
    public int accountId;
    public int characterId;
    public int score;
    public long scoreUpdated; // Unix time in ms.
}

public class ServerHeroComment
{
    public int accountId;
    public int characterId;
    public string nickName = "";
    public string comment = "";
    public long commentUpdated; // Unix time in ms.
    public string likeUsers = "";
    public int likeCount;
    public bool isAlreadyLikeMe;
}
