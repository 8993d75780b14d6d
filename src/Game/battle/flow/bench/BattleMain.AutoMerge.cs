using System.Numerics;

namespace Karvex.Battle;

/// <summary>Handles the button that merges all heroes that can be merged.</summary>
public sealed partial class BattleMain
{
    public void OnClick_AutoCharacterUpgrade()
    {
        if (Refuse(battleData.GetAutoPromotion() != null, "NothingToMerge")) return;
        var keptBy = new Dictionary<int, int>();
        var firstPlaces = new OrderedDictionary<int, Vector3>();
        var lastPlaces = new Dictionary<int, Vector3>();
        while (battleData.AutoUpgradeCharacter() is var (start, end))
        {
            lastPlaces[start.uid] = PlaceOf(start.uid);
            lastPlaces[end.uid] = PlaceOf(end.uid);
            firstPlaces.TryAdd(start.uid, lastPlaces[start.uid]);
            keptBy[start.uid] = end.uid;
            RemoveUnit(start.uid);
        }

        foreach (var (uid, place) in firstPlaces) CreateFlyEffect(place, lastPlaces[ResolveFinal(keptBy, uid)], characterCamera, out _);
        RefreshWaitingPlayer();
        ResetAllPlayerStatus();
        NotifyOfFreePlace();
    }

    /// <summary>
    /// Tells the player immediately that a hero on the bench could be placed, because many players ignore the reminder before the fight.
    /// </summary>
    private void NotifyOfFreePlace()
    {
        if (battleData.IsPlaceLeftForBench() && TutorialWindow is not { IsOpened: true }) Toast("PlaceIsFree");
    }

    private void OnUpgradeBattleGrade() => WaitingWindow?.Refresh();

    private static Vector3 PlaceOf(int uid) => Board.GetPlayer(uid)?.GetPosition() ?? Vector3.Zero;

    /// <summary>Returns the hero that remains after several merges.</summary>
    private static int ResolveFinal(Dictionary<int, int> chainMap, int uid)
    {
        // The loop always ends, because no hero can merge into one that has already disappeared.
        while (chainMap.TryGetValue(uid, out var kept)) uid = kept;
        return uid;
    }
}
