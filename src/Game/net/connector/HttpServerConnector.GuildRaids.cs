/*
 * Loads guild raids and their bosses, prepares the formation, and starts and reports raid battles.
 * The boss id ties the formation, start and finish together, so it must be the same in all three.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetGuildRaid() =>
        Send("/guild/getGuildRaid", new GetGuildRaidRequest(), GetGuildRaidResponseHandler.Instance);

    /// <summary>
    /// Here the saved formation mode selects what is returned, not a boss id.
    /// </summary>
    public void GetGuildRaidBoss(SavedFormationBattleMode saveBattleMode) =>
        Send("/guild/getGuildRaidBoss",
            new GetGuildRaidBossRequest { saveBattleMode = (int)saveBattleMode },
            GetGuildRaidBossResponseHandler.Instance);

    public void StartSetRaidFormation(int bossId) =>
        Send("/guild/startSetFormation",
            new StartSetRaidFormationRequest { bossId = bossId },
            StartSetRaidFormationResponseHandler.Instance);

    public void StartGuildRaid(int bossId) =>
        StartBattle("/guild/startGuildRaid", new StartGuildRaidRequest { bossId = bossId }, StartGuildRaidResponseHandler.Instance);

    /// <summary>
    /// The client reports the damage with the boss id and no battle token. Keep the capital F in
    /// the path, since URL paths can be case-sensitive.
    /// </summary>
    public void FinishGuildRaid(int bossId, int damage, Action? onFailed = null) =>
        Send("/guild/FinishGuildRaid",
            new FinishGuildRaidRequest { bossId = bossId, damage = damage },
            FinishGuildRaidResponseHandler.Instance, onFailed);

    public void GetGuildRaidRanking() =>
        Send("/guild/getGuildRaidRanking", new GetGuildRaidRankingRequest(), GetGuildRaidRankingResponseHandler.Instance);
}
