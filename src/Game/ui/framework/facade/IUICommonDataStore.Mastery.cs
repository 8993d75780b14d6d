/*
 * Answers how mastery points are spent, with the spending counted per preset while the maximum is
 * asked for without one.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Gives access to mastery points. Each squad preset can spend all of the player's points.</summary>
public partial interface IUICommonDataStore
{
    List<ClientMasteryData> GetMasteryData(MasteryCategory category);
    ClientMasteryData? GetMasteryData(int id);
    ServerMasteryData? GetServerMastery(int presetId, int masteryId);
    /// <summary>
    /// Returns an int instead of a nullable record, so it can't signal a missing record with null.
    /// </summary>
    int GetServerMasteryLevel(int presetId, int masteryId);
    int GetUsedMasteryPoint(int presetId);
    int GetUsedMasteryPoint(int presetId, MasteryCategory category, bool isOther);
    /// <summary>
    /// Identifies the squad by saved formation mode instead of presetId.
    /// </summary>
    int GetUsedPvPMasteryPoint(SavedFormationBattleMode formationBattleMode, MasteryCategory masteryCategory, bool isOther);
    int GetMasteryMaxPoint();
    int GetRemainMasterPoint(int presetId);
    bool CheckPreconditionMastery(int presetId, int masteryId);
}
