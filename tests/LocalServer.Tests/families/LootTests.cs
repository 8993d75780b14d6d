/*
 * Tries several ways of winning runes against the local server, first with room in the rune
 * inventory and then with none, and compares the rune and material counts before and after.
 * Server.Change prepares the player on the server, while the results are read from Store, the
 * client's copy, so a reward counts only once it has reached the client. Runes sent by mail are
 * tested separately, because a full inventory refuses them instead of dismantling them.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks the runes that players win in battles, in sweeps and in the offline mode. If the inventory is full, players get the material that the
/// runes are dismantled into.
/// </summary>
public sealed class LootTests : RichPlayer
{
    private const int Stage = 1, Squad = 1;

    /// <summary>The maximum number of attempts to win a rune, because runes don't always drop.</summary>
    private const int MostTries = 40;

    public static TheoryData<string, Action<LootTests>> Ways => new()
    {
        { "sweep", static it => it.Get<SweepStageBattleResponse>(server => server.SweepStageBattle(Stage, 1, 10, Squad)) },
        { "battle", static it => it.Win(isRetry: false) },
        { "once more", static it => it.Win(isRetry: true) },
        { "Idle mode", static it => it.StayAway() },
    };

    private static int Scrap => Store.GetItemStackCount(ItemType.RuneDisassembleMaterial) + Store.GetItemStackCount(ItemType.LegendRuneDisassembleMaterial);

    [Theory]
    [MemberData(nameof(Ways))]
    public void Runes_are_turned_into_material_when_the_rune_inventory_is_full(string way, Action<LootTests> loot)
    {
        foreach (var free in new[] { 100, 0 })
        {
            var (runes, scrap) = (Store.inventoryRune.Count, Scrap);
            // A win changes either the rune count or the scrap, so the loop stops at the first
            // drop of either kind. After 40 tries without a drop, both are unchanged and the
            // assertion below fails.
            for (var i = 0; i < MostTries && runes == Store.inventoryRune.Count && scrap == Scrap; i++)
            {
                // The limit follows the runes held at that moment: with 30 runes it becomes 130 in
                // the first round and 30 in the second. Entrance points are refilled so that
                // repeated battles don't use them up.
                Server.Change(1, player => (player.Account.runeInventoryCount, player.Account.entrancePoint) = (player.Gear.runes.Count + free, 500));
                loot(this);
            }

            Assert.True(free > 0 ? Store.inventoryRune.Count > runes : Store.inventoryRune.Count == runes && Scrap > scrap, $"{way} with room for {free}");
        }
    }

    [Fact]
    public void A_rune_sent_by_mail_cannot_be_claimed_while_the_rune_inventory_is_full()
    {
        Server.Change(1, static player =>
        {
            player.Account.runeInventoryCount = player.Gear.runes.Count;
            player.Trade.mails = [new() { id = 1, permanent = true, rewardType = (int)RewardType.RuneRandomBox, rewardId = 1, rewardCount = 1 }];
        });
        Refused(ServerErrorCode.EXCEED_MAX_RUNE_INVENTORY, it => it.RewardMail([1]));
        Assert.Single(Get<GetMailResponse>(it => it.GetMail()).mails);
        // One free slot is enough for the same mail, which the refused claim must have left
        // unclaimed.
        Server.Change(1, static player => player.Account.runeInventoryCount++);
        var runes = Store.inventoryRune.Count;
        Get<RewardMailResponse>(it => it.RewardMail([1]));
        Assert.Equal(runes + 1, Store.inventoryRune.Count);
    }

    private void Win(bool isRetry)
    {
        var started = Get<StartStageBattleResponse>(it => it.StartStageBattle(Stage, false, isRetry));
        Get<ClearStageBattleResponse>(it => it.ClearStageBattle(started.stageBattle!, StageBattleMode.NormalMode, true, 1, 20, 0, [], Squad));
    }

    private void StayAway()
    {
        Get<StartOfflineModeResponse>(it => it.StartOfflineMode());
        // The clock has to move between start and claim, so that there is time away to be
        // rewarded.
        Now += TimeSpan.FromHours(12);
        Get<RewardOfflineModeResponse>(it => it.RewardOfflineMode());
    }
}
