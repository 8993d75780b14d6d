/*
 * Builds the requests for a run of the alchemist dungeon: load it, start or continue a battle,
 * finish it, and choose, skip or delete buffs. Starting and continuing go through StartBattle,
 * resetting goes through SendAfterReport, and the others use Send. Each request names the shared
 * handler that receives its response.
 */
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetAlchemistDungeon() =>
        Send("/battle/getAlchemistDungeon", new GetAlchemistDungeonRequest(), GetAlchemistDungeonResponseHandler.Instance);

    /// <summary>
    /// The preset isn't a parameter: it is read from the local data store at the moment of the
    /// call, so the player's selection must be stored before.
    /// </summary>
    public void StartAlchemistDungeon() =>
        StartBattle("/battle/startAlchemistDungeon",
            new StartAlchemistDungeonDungeonRequest { presetId = ClientLocalDataStore.Instance.LastSelectedPresetId },
            StartAlchemistDungeonDungeonResponseHandler.Instance);

    /// <summary>
    /// Uses the same path and response handler as a new start. The server can tell the two apart by
    /// isContinue, so it must stay true here.
    /// </summary>
    public void ContinueAlchemistDungeon() =>
        StartBattle("/battle/startAlchemistDungeon",
            new ContinueAlchemistDungeonRequest { presetId = ClientLocalDataStore.Instance.LastSelectedPresetId, isContinue = true },
            StartAlchemistDungeonDungeonResponseHandler.Instance);

    /// <summary>
    /// Takes the preset from the caller instead of the last selected one, so a selection that
    /// changed since the start doesn't alter the report.
    /// </summary>
    public void FinishAlchemistDungeon(int presetId, int difficulty, string token, Action? onFailed = null) =>
        Send("/battle/finishAlchemistDungeon",
            new FinishAlchemistDungeonRequest { presetId = presetId, difficulty = difficulty, token = token },
            FinishAlchemistDungeonResponseHandler.Instance, onFailed);

    public void ConfirmAlchemistDungeonFormation() =>
        Send("/battle/confirmAlchemistDungeonFormation",
            new ConfirmAlchemistDungeonFormationRequest(),
            ConfirmAlchemistDungeonFormationResponseHandler.Instance);

    public void ResetAlchemistDungeon() =>
        SendAfterReport("/character/resetAlchemistDungeon",
            new ResetAlchemistDungeonRequest(),
            ResetAlchemistDungeonResponseHandler.Instance);

    public void SelectAlchemistDungeonBuff(int order) =>
        Send("/character/selectAlchemistDungeonBuff",
            new SelectAlchemistDungeonBuffRequest { order = order },
            SelectAlchemistDungeonBuffResponseHandler.Instance);

    public void SkipAlchemistBuffSelect() =>
        Send("/character/skipAlchemistBuffSelect",
            new SkipAlchemistBuffSelectRequest(),
            SkipAlchemistBuffSelectResponseHandler.Instance);

    /// <summary>
    /// Identifies the buff by its order, not by a buff id, as SelectAlchemistDungeonBuff does.
    /// </summary>
    public void DeleteAlchemistDungeonBuff(int order) =>
        Send("/character/deleteAlchemistDungeonBuff",
            new DeleteAlchemistDungeonBuffRequest { order = order },
            DeleteAlchemistDungeonBuffResponseHandler.Instance);
}
