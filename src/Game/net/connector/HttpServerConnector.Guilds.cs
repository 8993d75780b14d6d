/*
 * Loads, creates, configures and searches guilds, and lets the player join or leave one. Most
 * calls go out directly, but leaving takes account of an unreported battle first.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetGuild() =>
        Send("/guild/getGuild", new GetGuildRequest(), GetGuildResponseHandler.Instance);

    public void CreateGuild(string name, string greeting, int joinType, string emblemInfo) =>
        Send("/guild/createGuild",
            new CreateGuildRequest { name = name, greeting = greeting, joinType = joinType, emblemInfo = emblemInfo },
            CreateGuildResponseHandler.Instance);

    /// <summary>
    /// Sends all three settings together, so a caller that changes one must also pass the current
    /// values of the other two. The name can't be changed here.
    /// </summary>
    public void ConfigGuild(string greeting, int joinType, string emblemInfo) =>
        Send("/guild/ConfigGuild",
            new ConfigGuildRequest { greeting = greeting, emblemInfo = emblemInfo, joinType = joinType },
            ConfigGuildResponseHandler.Instance);

    public void SearchGuild(string name) =>
        Send("/guild/searchGuild", new SearchGuildRequest { name = name }, SearchGuildResponseHandler.Instance);

    public void RefreshRecommendGuild() =>
        Send("/guild/refreshRecommendGuild", new RefreshRecommendGuildRequest(), RefreshRecommendGuildResponseHandler.Instance);

    public void JoinGuild(int guildId) =>
        Send("/guild/joinGuild", new JoinGuildRequest { guildId = guildId }, JoinGuildResponseHandler.Instance);

    /// <summary>
    /// If a battle's report is still missing, the report is sent instead of this request, so the
    /// player may still be in the guild afterwards.
    /// </summary>
    public void LeaveGuild() =>
        SendAfterReport("/guild/leaveGuild", new LeaveGuildRequest(), LeaveGuildResponseHandler.Instance);
}
