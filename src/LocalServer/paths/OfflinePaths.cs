/*
 * Starts, cancels and rewards the offline mode through two account fields, its state and start
 * time, which Begin sets together. Nothing runs while the player is away: Reward works out the
 * clears from the account and the current time when the player asks for them. It then charges the
 * entrance points, gives the drops and moves the start time on.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles the offline mode, which repeatedly clears the player's highest stage while the player is away.</summary>
internal static class OfflinePaths
{
    public static void Add(Routes routes)
    {
        routes.Add<StartOfflineModeRequest, StartOfflineModeResponse>("/lobby/startOfflineMode", (call, _) =>
        {
            Begin(call, OfflineModeState.Progress, call.Time);
            return new StartOfflineModeResponse { state = call.Player.Account.offlineModeState, startTime = call.Time };
        });
        routes.Add<CancelOfflineModeRequest, CancelOfflineModeResponse>("/lobby/cancelOfflineMode", (call, _) =>
        {
            // Cancelling gives no drops and sets the start time to now.
            Begin(call, OfflineModeState.Ready, call.Time);
            return new CancelOfflineModeResponse { state = call.Player.Account.offlineModeState };
        });
        routes.Add<RewardOfflineModeRequest, RewardOfflineModeResponse>("/lobby/rewardOfflineMode", Reward);
    }

    /// <summary>
    /// Sets both fields before TellAccount, so the account is reported with a matching state and
    /// start time.
    /// </summary>
    private static void Begin(Call call, OfflineModeState state, long start)
    {
        (call.Player.Account.offlineModeState, call.Player.Account.offlineModeStartTime) = ((int)state, start);
        call.Goods.TellAccount();
    }

    private static RewardOfflineModeResponse Reward(Call call, RewardOfflineModeRequest request)
    {
        // Refuses players who have no highest stage yet.
        var highest = Stages.Highest(call) ?? throw new Refusal();
        var (scene, difficulty) = (Stages.Find(call, highest.sceneId), (WorldDifficulty)highest.worldDifficulty);
        var clears = OfflineClears.Of(call.Data, call.Player.Account, scene, call.Now);
        Refusal.Unless(clears.Count > 0);
        // Charges all clears at once, before any drops are given.
        call.Goods.PayEntrancePoint(clears.EntrancePoints);
        for (var i = 0; i < clears.Count; i++) Stages.GiveDrops(call, scene, difficulty, Stages.RoundsOf(call, scene, difficulty), isFirst: false);
        // The new start time is worked out before Begin runs, so NextStart still sees the old one
        // in the account.
        Begin(call, OfflineModeState.Ready, clears.NextStart(call.Data, call.Player.Account, call.Now));
        return new RewardOfflineModeResponse { state = call.Player.Account.offlineModeState };
    }
}
