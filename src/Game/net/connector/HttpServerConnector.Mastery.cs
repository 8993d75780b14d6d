/*
 * Levels up and resets masteries, separately for each preset.
 */
using Karvex.Data.Client;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void LevelUpMastery(int presetId, int masteryId) =>
        Send("/lobby/mastery/levelUp",
            new LevelUpMasteryRequest { presetId = presetId, masteryId = masteryId },
            LevelUpMasteryResponseHandler.Instance);

    /// <summary>
    /// Resets by category and not by mastery id, so a single mastery can't be reset alone through
    /// this call.
    /// </summary>
    public void InitMastery(int presetId, MasteryCategory category) =>
        Send("/lobby/mastery/init",
            new InitMasteryRequest { presetId = presetId, category = (int)category },
            InitMasteryResponseHandler.Instance);
}
