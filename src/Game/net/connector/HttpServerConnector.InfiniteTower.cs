/*
 * Loads, starts and finishes the infinite tower.
 */
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetInfiniteTower() =>
        Send("/lobby/infiniteTower/get", new GetInfiniteTowerRequest(), GetInfiniteTowerResponseHandler.Instance);

    /// <summary>
    /// Uses the preset that is stored as last selected when this is called.
    /// </summary>
    public void StartInfiniteTower() =>
        StartBattle("/lobby/infiniteTower/start",
            new StartInfiniteTowerRequest { presetId = ClientLocalDataStore.Instance.LastSelectedPresetId },
            StartInfiniteTowerResponseHandler.Instance);

    /// <summary>
    /// Sends neither a result nor a token, so the server must know the running battle from the
    /// account.
    /// </summary>
    public void FinishInfiniteTower(Action? onFailed = null) =>
        Send("/lobby/infiniteTower/finish", new FinishInfiniteTowerRequest(), FinishInfiniteTowerResponseHandler.Instance, onFailed);
}
