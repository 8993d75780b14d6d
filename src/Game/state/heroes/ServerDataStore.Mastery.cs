using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public void SetMastery(List<ServerMasteryData> mastery)
    {
        masteryData = mastery;
        UpdateSavedMasteries();
    }

    public void ChangeMastery(ServerMasteryData? mastery)
    {
        masteryData.Upsert(mastery, static one => (one.presetId, one.did));
        UpdateSavedMasteries();
    }

    public ServerMasteryData? GetMastery(int presetId, int masteryId) =>
        masteryData.Find(one => one.presetId == presetId && one.did == masteryId);

    public int GetMasteryLevel(int presetId, int masteryId) => GetMastery(presetId, masteryId)?.level ?? 0;

    public int GetMasteryMaxPoint() => CodeHelper.GetMasteryPoints(GetAccountLevel());

    public int GetUsedMasteryPoint(int presetId) => masteryData.Where(one => one.presetId == presetId).Sum(one => one.level);

    /// <param name="isOther">Whether to count the points of the other player whose squad is shown.</param>
    public int GetUsedMasteryPoint(int presetId, MasteryCategory category, bool isOther) =>
        SumLevels((isOther ? otherFormation.mastery : masteryData).Where(one => one.presetId == presetId), category);

    /// <summary>Returns the number of mastery points that are used in the formation saved for a battle mode.</summary>
    public int GetUsedPvPMasteryPoint(int savedFormationBattleMode, MasteryCategory category, bool isOther) =>
        SumLevels(Saved(isOther).savedFormationMastery.Where(one => one.battleMode == savedFormationBattleMode), category);

    /// <summary>Returns the number of unused mastery points in a preset. Negative if the preset uses more than the account's level allows.</summary>
    public int GetRemainMasterPoint(int presetId) => GetMasteryMaxPoint() - GetUsedMasteryPoint(presetId);

    /// <summary>Whether all masteries that lead to this mastery have the required levels.</summary>
    public bool CheckPreconditionMastery(int presetId, int masteryId) =>
        ClientDataStore.Instance.GetMasteryData(masteryId)?.IsOpen(id => GetMasteryLevel(presetId, id)) ?? true;

    /// <summary>Returns the effect of a mastery, or 0 if no preset contains it.</summary>
    public float GetMasteryEffectValue(MasteryEffectType effectType)
    {
        if (ClientDataStore.Instance.GetMasteryDataEffectType(effectType) is not { } row) return 0;
        // Use the level in the first preset that contains the mastery, even if the player fights with another preset.
        return row.EffectValue * (masteryData.Find(one => one.did == row.Id && one.level > 0)?.level ?? 0);
    }

    /// <summary>Updates the masteries in the saved formations, because the presets from which they were copied may have changed.</summary>
    private void UpdateSavedMasteries() => savedFormation.savedFormationMastery =
    [
        .. savedFormation.savedFormationMastery.DistinctBy(static one => one.battleMode)
            .SelectMany(one => SavedFormationModes.MasteryOf(one.presetId, one.battleMode, masteryData)),
    ];

    private static int SumLevels(IEnumerable<ServerMasteryBase> learned, MasteryCategory category) =>
        learned.Where(one => ClientDataStore.Instance.GetMasteryData(one.did)?.ECategory == category).Sum(one => one.level);
}
