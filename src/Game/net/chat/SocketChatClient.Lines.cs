using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Server;

public sealed partial class SocketChatClient
{
    /// <summary>The language set in the player's own messages. This is always Korean, even if the player uses another language.</summary>
    private const int ChatLanguage = 23;

    /// <summary>Sends a message and shows it at once, because the server doesn't send it back.</summary>
    /// <returns>False if the client isn't connected.</returns>
    public bool SendChatMessage(string msg)
    {
        if (socket is not { IsOpen: true }) return false;
        var line = CreateOwnLine(msg);
        if (line.msg.Length == 0) return true;
        socket.Emit("chat", new ChatConnector.chat
        {
            from = CreateSender(line),
            msg = line.msg,
            guildName = line.guildName,
            profilePortraitId = line.profilePortraitId,
            accountId = line.accountId,
        }, false);
        onReceiveMessage?.Invoke(line);
        return true;
    }

    /// <returns>False if the client isn't connected or isn't in the guild's chat room.</returns>
    public bool SendChatGuildMessage(string msg)
    {
        if (socket is not { IsOpen: true } || !isJoinGuildRoom || Store.account.guildId == 0) return false;
        var line = CreateOwnLine(msg);
        if (line.msg.Length == 0) return true;
        socket.Emit("chat_guild", new ChatConnector.chat_guild
        {
            from = CreateSender(line),
            msg = line.msg,
            guildId = line.guildId,
            guildName = line.guildName,
            accountId = line.accountId,
            profilePortraitId = line.profilePortraitId,
        }, false);
        onReceiveGuildMessage?.Invoke(line);
        return true;
    }

    public void JoinGuildRoom()
    {
        if (isJoinGuildRoom || socket is not { IsOpen: true } || Store.guild is not { id: not 0 } guild) return;
        socket.Emit("join_guild_room", new ChatConnector.JoinGuildRoomInfo { guildId = guild.id }, false);
    }

    /// <summary>Leaves the chat room of the player's guild. Call this while the data store still contains the guild's id.</summary>
    public void LeaveGuild()
    {
        if (Store.guild is { id: not 0 } guild) LeaveGuildRoom(guild.id);
    }

    public void LeaveGuildRoom(long guildId) =>
        socket?.Emit("leave_guild_room", new ChatConnector.LeaveGuildRoomInfo { guildId = guildId }, false);

    private ChatConnector.login CreateSender(ServerChatMessage line) =>
        new() { name = line.name, userid = userId, lang = line.chatLang };

    private static ServerChatMessage CreateOwnLine(string msg) => new()
    {
        accountId = Store.account.id,
        name = Store.account.nickName,
        msg = CodeHelper.DropInvisible(msg), // Removes invisible characters, as the server does before it sends the message to others.
        chatLang = ChatLanguage,
        profilePortraitId = Store.account.profilePortraitId,
        guildName = Store.guild?.name ?? "",
        guildId = Store.guild?.id ?? 0,
        accountTitleId = Store.account.accountTitleId,
    };
}
