/*
 * Loads duel status and rankings, saves formations, and starts and reports duels. The duel type is
 * sent as an integer in each duel request and must stay the same from matchmaking to the result.
 * SaveBattleFormation covers the other modes and leaves the duel type out.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetPvPStatus(PvPType pvpType) =>
        Send("/pvp/getPvPStatus", new GetPvPStatusRequest { pvpType = (int)pvpType }, GetPvPStatusResponseHandler.Instance);

    /// <summary>
    /// Only announces that the player begins to set a formation. The characters are sent later by
    /// SetPvPFormation.
    /// </summary>
    public void StartSetPvPFormation(PvPType pvpType) =>
        Send("/pvp/startSetFormation",
            new StartSetPvPFormationRequest { pvpType = (int)pvpType },
            StartSetPvPFormationResponseHandler.Instance);

    /// <summary>
    /// Replies arrive at the same handler as those of SaveBattleFormation, so a change to that
    /// handler affects both.
    /// </summary>
    public void SetPvPFormation(
        SavedFormationBattleMode battleMode, PvPType pvpType, List<ServerSavedFormationCharacter> characters, int presetId) =>
        Send("/pvp/setFormation", new SetPvPFormationRequest
        {
            characters = characters,
            presetId = presetId,
            battleMode = (int)battleMode,
            pvpType = (int)pvpType,
        }, SetPvPFormationResponseHandler.Instance);

    /// <summary>Saves the formation for a mode other than duels. Uses the request, response and callback of duels.</summary>
    public void SaveBattleFormation(
        SavedFormationBattleMode battleMode, List<ServerSavedFormationCharacter> characters, int presetId) =>
        Send("/lobby/saveBattleFormation", new SetPvPFormationRequest
        {
            characters = characters,
            presetId = presetId,
            battleMode = (int)battleMode,
        }, SetPvPFormationResponseHandler.Instance);

    /// <summary>
    /// Matchmaking is already the start of the battle, so it goes through StartBattle. Unlike other
    /// battles, a duel isn't refunded if the response to its start is lost.
    /// </summary>
    public void PvPMatchmaking(PvPType pvpType) =>
        StartBattle("/pvp/matchmaking", new PvPMatchmakingRequest { pvpType = (int)pvpType }, PvPMatchmakingResponseHandler.Instance);

    /// <summary>
    /// The caller reports the result, and onFailed lets it react if the report doesn't get through.
    /// </summary>
    public void FinishPvP(PvPType pvpType, PvPResult pvpResult, Action? onFailed = null) =>
        Send("/pvp/finishPvP",
            new FinishPvPRequest { pvpResult = (int)pvpResult, pvpType = (int)pvpType },
            FinishPvPResponseHandler.Instance, onFailed);

    public void GetPvPTopRanking(PvPType pvpType) =>
        Send("/pvp/getTopRanking",
            new GetPvPTopRankingRequest { pvpType = (int)pvpType },
            GetPvPTopRankingResponseHandler.Instance);

    /// <summary>
    /// Returns the formation for a duel type, whereas GetOtherFormation asks for one by preset id.
    /// </summary>
    public void GetPvPOtherPlayerFormation(PvPType pvpType, ulong accountId) =>
        Send("/pvp/getOtherFormation",
            new GetPvPOtherFormationRequest { opponentId = accountId, pvpType = (int)pvpType },
            GetPvPOtherFormationResponseHandler.Instance);
}
