/*
 * Lets the player fight the floor above the highest one finished. Start works out that floor and
 * stores it in the battle as subId; Finish reads it back from the closed battle, saves it as the
 * tower's progress and gives its reward. The floor therefore comes from the server's own state in
 * both calls and not from the client.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles requests for the endless tower, which players climb floor by floor.</summary>
internal static class TowerPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetInfiniteTowerRequest, GetInfiniteTowerResponse>("/lobby/infiniteTower/get", (call, _) => new()
        {
            infiniteTower = call.Player.Modes.tower,
            formation = SavedFormations.Of(call.Player, (int)SavedFormationBattleMode.InfiniteTower),
        });
        routes.Add<StartInfiniteTowerRequest, StartInfiniteTowerResponse>("/lobby/infiniteTower/start", Start);
        routes.AddReport<FinishInfiniteTowerRequest, FinishInfiniteTowerResponse>("/lobby/infiniteTower/finish", Finish);
    }

    private static StartInfiniteTowerResponse Start(Call call, StartInfiniteTowerRequest request)
    {
        Stages.NeedOpen(call, ContentsOpenType.InfiniteTower);
        SquadRules.Choose(call, (int)PresetBattleMode.InfiniteTower, request.presetId);
        var floor = call.Player.Modes.tower.floor + 1;
        // Above the top floor the table has no row, so a player who has finished the tower is
        // refused here.
        Refusal.Unless(call.Data.GetInfiniteTowerData(floor) != null);
        return new StartInfiniteTowerResponse
        {
            battleFloor = floor,
            presetId = request.presetId,
            stageBattle = Battles.Open(call, BattleKind.InfiniteTower, Stages.SceneOf(call, SceneType.InfiniteTower), request.presetId, subId: floor),
        };
    }

    private static FinishInfiniteTowerResponse Finish(Call call, FinishInfiniteTowerRequest request)
    {
        var tower = call.Player.Modes.tower;
        tower.floor = Battles.Close(call, BattleKind.InfiniteTower).subId;
        // Start opens a battle only for a floor that has a row, which is why the lookup isn't
        // checked for null again.
        var row = call.Data.GetInfiniteTowerData(tower.floor)!;
        call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        return new FinishInfiniteTowerResponse { infiniteTower = tower };
    }
}
