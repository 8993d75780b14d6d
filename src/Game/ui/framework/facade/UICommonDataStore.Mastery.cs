/*
 * Joins mastery definitions from Data with the per-preset mastery state held by State. Most of the
 * State queries take a presetId, so levels and points apply to one preset and must be asked for
 * again when the preset changes.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public List<ClientMasteryData> GetMasteryData(MasteryCategory category) => Data.GetMasteryCategoryAll(category);
    public ClientMasteryData? GetMasteryData(int id) => Data.GetMasteryData(id);
    public ServerMasteryData? GetServerMastery(int presetId, int masteryId) => State.GetMastery(presetId, masteryId);
    public int GetServerMasteryLevel(int presetId, int masteryId) => State.GetMasteryLevel(presetId, masteryId);
    public int GetUsedMasteryPoint(int presetId) => State.GetUsedMasteryPoint(presetId);
    /// <summary>
    /// Narrows the count to one category and lets isOther select whose points are counted; the
    /// overload above sends neither argument.
    /// </summary>
    public int GetUsedMasteryPoint(int presetId, MasteryCategory category, bool isOther) =>
        State.GetUsedMasteryPoint(presetId, category, isOther);
    /// <summary>
    /// Identified by battle mode instead of preset id, with the enum cast to the int that State
    /// expects.
    /// </summary>
    public int GetUsedPvPMasteryPoint(SavedFormationBattleMode formationBattleMode, MasteryCategory masteryCategory, bool isOther) =>
        State.GetUsedPvPMasteryPoint((int)formationBattleMode, masteryCategory, isOther);
    public int GetMasteryMaxPoint() => State.GetMasteryMaxPoint();
    public int GetRemainMasterPoint(int presetId) => State.GetRemainMasterPoint(presetId);
    public bool CheckPreconditionMastery(int presetId, int masteryId) => State.CheckPreconditionMastery(presetId, masteryId);
}
