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
        TeachSavedFormation();
    }

    public void ChangeMastery(ServerMasteryData? mastery)
    {
        masteryData.Upsert(mastery, static one => (one.presetId, one.did));
        TeachSavedFormation();
    }

    public ServerMasteryData? GetMastery(int presetId, int masteryId) =>
        masteryData.Find(one => one.presetId == presetId && one.did == masteryId);

    public int GetMasteryLevel(int presetId, int masteryId) => GetMastery(presetId, masteryId)?.level ?? 0;

    public int GetMasteryMaxPoint() => CodeHelper.GetMasteryPoints(GetAccountLevel());

    public int GetUsedMasteryPoint(int presetId) => masteryData.Where(one => one.presetId == presetId).Sum(one => one.level);

    /// <param name="isOther">Of the player whose squad is looked at.</param>
    public int GetUsedMasteryPoint(int presetId, MasteryCategory category, bool isOther) =>
        SumLevels((isOther ? otherFormation.mastery : masteryData).Where(one => one.presetId == presetId), category);

    /// <summary>Counts the points used in a formation that is saved for a mode.</summary>
    public int GetUsedPvPMasteryPoint(int savedFormationBattleMode, MasteryCategory category, bool isOther) =>
        SumLevels(Saved(isOther).savedFormationMastery.Where(one => one.battleMode == savedFormationBattleMode), category);

    /// <summary>Below 0 when a preset has more than the account's level allows.</summary>
    public int GetRemainMasterPoint(int presetId) => GetMasteryMaxPoint() - GetUsedMasteryPoint(presetId);

    /// <summary>Whether the masteries that lead to this one are high enough.</summary>
    public bool CheckPreconditionMastery(int presetId, int masteryId) =>
        ClientDataStore.Instance.GetMasteryData(masteryId)?.IsOpen(id => GetMasteryLevel(presetId, id)) ?? true;

    /// <summary>The first preset that has learned it counts, whichever is played.</summary>
    public float GetMasteryEffectValue(MasteryEffectType effectType)
    {
        if (ClientDataStore.Instance.GetMasteryDataEffectType(effectType) is not { } row) return 0;
        return row.EffectValue * (masteryData.Find(one => one.did == row.Id && one.level > 0)?.level ?? 0);
    }

    /// <summary>What its squad has learned since it was asked for.</summary>
    private void TeachSavedFormation() => savedFormation.savedFormationMastery =
    [
        .. savedFormation.savedFormationMastery.DistinctBy(static one => one.battleMode)
            .SelectMany(one => SavedFormationModes.MasteryOf(one.presetId, one.battleMode, masteryData)),
    ];

    private static int SumLevels(IEnumerable<ServerMasteryBase> learned, MasteryCategory category) =>
        learned.Where(one => ClientDataStore.Instance.GetMasteryData(one.did)?.ECategory == category).Sum(one => one.level);
}
