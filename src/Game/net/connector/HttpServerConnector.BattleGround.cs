/*
 * Builds the requests for the battleground: load it, start and finish a battle, and claim the
 * ranking reward. The start goes through StartBattle with the last selected preset, and the others
 * use Send. The finish needs the ServerStageBattle whose token belongs to the battle being
 * reported.
 */
using Karvex.Global;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetBattleGround() =>
        Send("/battle/getBattleGround", new GetBattleGroundRequest(), GetBattleGroundResponseHandler.Instance);

    /// <param name="stageId">Unused, because there is only one battleground. The server needs only the preset.</param>
    public void StartBattleGround(int stageId) =>
        StartBattle("/battle/startBattleGround",
            new StartBattleGroundRequest { presetId = ClientLocalDataStore.Instance.LastSelectedPresetId },
            StartBattleGroundResponseHandler.Instance);

    /// <summary>
    /// Only the token is taken from stageBattle. Round and score are sent exactly as the caller
    /// gives them.
    /// </summary>
    public void FinishBattleGround(ServerStageBattle stageBattle, int round, int score, Action? onFailed = null) =>
        Send("/battle/finishBattleGround",
            new FinishBattleGroundRequest { round = round, score = score, token = stageBattle.token },
            FinishBattleGroundResponseHandler.Instance, onFailed);

    public void RewardBattleGroundRanking() =>
        Send("/lobby/battleGround/reward",
            new RewardBattleGroundRankingRequest(),
            RewardBattleGroundRankingResponseHandler.Instance);
}
