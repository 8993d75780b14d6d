namespace Karvex.Server.Data;

/// <summary>A chat message from the server, or the local copy of one that the player has sent.</summary>
public class ServerChatMessage
{
    public ulong accountId;
    public string name = "";
    public string msg = "";
    public int aideCharacterId;
    public string guildName = "";
    public int skinId;
    public string title = "";
    public int chatLang; // SystemLanguage
    public int profileSkinId;
    public int achievementTitleId;
    public int profilePortraitId;
    public int guildId; // 0 if the player has no guild.
    public int accountTitleId;
}
