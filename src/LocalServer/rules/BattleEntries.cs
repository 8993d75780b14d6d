/*
 * Links the start of a battle to its possible refund through two fields of the battle, purse and
 * price. Pay fills them and charges the matching counter or currency; GiveBack reads them,
 * reverses the charge and abandons the battle. A new kind of payment therefore needs a case in
 * both switches, because a purse without a case is neither charged nor refunded.
 */
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Charges the price of battles that are paid for at the start, and refunds exactly this price if a battle is never fought.</summary>
internal static class BattleEntries
{
    public static void Pay(Call call, OpenBattle battle)
    {
        (battle.purse, battle.price) = UsualPrice(call, battle);
        switch (battle.purse)
        {
            case EntryPayment.EntrancePoints: call.Goods.PayEntrancePoint(battle.price); break;
            case EntryPayment.BattleGround: DailyEntries.Use(call.Player, DailyDungeonType.BattleGround); break;
            case EntryPayment.AlchemistDungeon: Alchemy.UseEntry(call, battle.presetId); break;
            case EntryPayment.GuildRaid: Raids.UseEntry(call, battle.subId); break;
            // PayEntry reports what it really took, which replaces the usual price. GiveBack needs
            // this to tell a normal duel entry from an extra one paid with gems.
            case EntryPayment.Duel: (battle.purse, battle.price) = Duels.PayEntry(call, battle.kind); break;
        }
    }

    public static void GiveBack(Call call, OpenBattle battle)
    {
        // With isPaid set, the refund follows the battle's scene instead of the stored purse and
        // price.
        if (battle.isPaid) (battle.purse, battle.price) = UsualPrice(call, battle);
        var player = call.Player;
        switch (battle.purse)
        {
            case EntryPayment.EntrancePoints: player.Account.entrancePoint += battle.price; break;
            case EntryPayment.BattleGround: DailyEntries.Of(player, DailyDungeonType.BattleGround).entranceCount += battle.price; break;
            case EntryPayment.AlchemistDungeon: Alchemy.Squad(call, battle.presetId).entranceCount += battle.price; break;
            // No counter is raised here; the boss is remembered instead, and the price is ignored.
            case EntryPayment.GuildRaid: player.Contacts.unfoughtBoss = battle.subId; break;
            case EntryPayment.Duel: Duels.Of(call, battle.kind).entranceCount += battle.price; break;
            case EntryPayment.ExtraDuel:
                // The price of an extra duel is in gems, so a price of 50 returns one additional
                // entry and 50 gems.
                Duels.Of(call, battle.kind).additionalEntranceCount++;
                player.Account.gem += battle.price;
                break;
        }

        // Abandon free battles as well. Otherwise, the player could continue a trial battle from an earlier week.
        Battles.Abandon(player, battle.kind);
    }

    /// <summary>
    /// Only entrance points have a price from the scene table; any other purse counts as 1 entry.
    /// An unknown scene is refused before anything is charged or refunded.
    /// </summary>
    private static (EntryPayment Payment, int Price) UsualPrice(Call call, OpenBattle battle)
    {
        var scene = call.Data.GetBattleScene(battle.sceneId) ?? throw new Refusal();
        var purse = scene.ESceneType.GetEntryPayment();
        return (purse, purse == EntryPayment.EntrancePoints ? scene.EntrancePoint : 1);
    }
}
