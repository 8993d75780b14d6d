/*
 * Fetches, starts and finishes the trial dungeon, where only the start goes through StartBattle
 * and its checks for an unfinished battle.
 */
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetTrialDungeon() =>
        Send("/battle/getTrialDungeon", new GetTrialDungeonRequest(), GetTrialDungeonResponseHandler.Instance);

    public void StartTrialDungeon() =>
        StartBattle("/battle/startTrialDungeon",
            new StartTrialDungeonDungeonRequest { presetId = ClientLocalDataStore.Instance.LastSelectedPresetId },
            StartTrialDungeonDungeonResponseHandler.Instance);

    /// <summary>
    /// The start reads its preset from the local store, but here the caller passes the preset and
    /// the token, so a selection changed since then isn't picked up.
    /// </summary>
    public void FinishTrialDungeon(int presetId, string token, Action? onFailed = null) =>
        Send("/battle/finishTrialDungeon",
            new FinishTrialDungeonRequest { presetId = presetId, token = token },
            FinishTrialDungeonResponseHandler.Instance, onFailed);
}
