namespace Karvex.Server;

#pragma warning disable CS8981 // The classes have the names of their events, which are in lower case.

/// <summary>
/// The messages that the client sends to the chat server. The server identifies the sender only by the connection's token.
/// </summary>
public static class ChatConnector
{
    public class login
    {
        public string name = "";
        public ulong userid;
        public int lang; // SystemLanguage
    }

    public class chat
    {
        public login? from;
        public string msg = "";
        public int aideCharacterId;
        public string guildName = "";
        public int skinId;
        public string title = "";
        public int profilePortraitId;
        public int achievementTitleId;
        public ulong accountId;
    }

    public class chat_guild
    {
        public login? from;
        public string msg = "";
        public long guildId;
        public int aideCharacterId;
        public string guildName = "";
        public int skinId;
        public string title = "";
        public int profileFrame;
        public ulong accountId;
        public int profilePortraitId;
    }

    public class JoinGuildRoomInfo
    {
        public long guildId;
    }

    public class LeaveGuildRoomInfo
    {
        public long guildId;
    }

    /// <summary>Sent whenever the client connects.</summary>
    public class ConnectInfo
    {
        public string token = "";
    }
}
