namespace Karvex.Server.Data;

/// <summary>A chat line as it arrives, and the local copy of an own line.</summary>
public class ServerChatMessage
{
    public ulong accountId;
    public string name = "";
    public string msg = "";
    public int aideCharacterId;
    public string guildName = "";
    public int skinId;
    public string title = "";
    public int chatLang; // A platform language number.
    public int profileSkinId;
    public int achievementTitleId;
    public int profilePortraitId;
    public int guildId; // 0 without a guild.
    public int accountTitleId;
}
