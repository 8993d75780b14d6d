using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Charges the price of a battle when the battle begins, and refunds exactly this price if it is never fought.</summary>
internal static class BattleEntries
{
    public static void Pay(Call call, OpenBattle battle)
    {
        (battle.purse, battle.price) = UsualPrice(call, battle);
        switch (battle.purse)
        {
            case EntryPurse.EntrancePoints: call.Goods.PayEntrancePoint(battle.price); break;
            case EntryPurse.BattleGround: DailyEntries.Use(call.Player, DailyDungeonType.BattleGround); break;
            case EntryPurse.Cellar: Alchemy.UseEntry(call, battle.presetId); break;
            case EntryPurse.GuildRaid: Raids.UseEntry(call, battle.subId); break;
            case EntryPurse.Duel: (battle.purse, battle.price) = Duels.PayEntry(call, battle.kind); break;
        }
    }

    public static void GiveBack(Call call, OpenBattle battle)
    {
        if (battle.isPaid) (battle.purse, battle.price) = UsualPrice(call, battle);
        var player = call.Player;
        switch (battle.purse)
        {
            case EntryPurse.EntrancePoints: player.Account.entrancePoint += battle.price; break;
            case EntryPurse.BattleGround: DailyEntries.Of(player, DailyDungeonType.BattleGround).entranceCount += battle.price; break;
            case EntryPurse.Cellar: Alchemy.Squad(call, battle.presetId).entranceCount += battle.price; break;
            case EntryPurse.GuildRaid: player.Contacts.unfoughtBoss = battle.subId; break;
            case EntryPurse.Duel: Duels.Of(call, battle.kind).entranceCount += battle.price; break;
            case EntryPurse.ExtraDuel:
                Duels.Of(call, battle.kind).additionalEntranceCount++;
                player.Account.gem += battle.price;
                break;
        }

        // Abandon free battles as well. Otherwise, the player could continue a trial battle from an earlier week.
        Battles.Abandon(player, battle.kind);
    }

    private static (EntryPurse Purse, int Price) UsualPrice(Call call, OpenBattle battle)
    {
        var scene = call.Data.GetBattleScene(battle.sceneId) ?? throw new Refusal();
        var purse = scene.ESceneType.GetEntryPurse();
        return (purse, purse == EntryPurse.EntrancePoints ? scene.EntrancePoint : 1);
    }
}
