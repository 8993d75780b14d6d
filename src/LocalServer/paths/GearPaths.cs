/*
 * Equips, removes and sells runes and accessories, which follow the same pattern. Gear keeps what
 * the player owns (runes, accessories) apart from where it is used (sockets, worn), and the two
 * are linked by uid. Equipping replaces links, and taking off deletes links but keeps the item.
 * Selling removes the item itself and is refused while a link to it exists, so no link is left
 * pointing to a sold item.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles requests for weapon runes and accessories. Only one hero at a time can use a rune or accessory.</summary>
internal static class GearPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<EquipExclusiveWeaponRuneRequest, EquipExclusiveWeaponRuneResponse>("/character/equipExclusiveWeaponRune", SetRune);
        routes.Add<ReleaseBtnExclusiveWeaponRuneRequest, ReleaseBtnExclusiveWeaponRuneResponse>("/character/releaseExclusiveWeaponRune", TakeRune);
        routes.Add<SellExclusiveWeaponRuneRequest, SellExclusiveWeaponRuneResponse>("/character/sellExclusiveWeaponRune", SellRunes);
        routes.Add<EquipAccessoryRequest, EquipAccessoryResponse>("/character/equipAccessory", Wear);
        routes.Add<ReleaseAccessoryRequest, ReleaseAccessoryResponse>("/character/releaseAccessory", TakeOff);
        routes.Add<SellAccessoriesRequest, SellAccessoriesResponse>("/character/sellAccessories", SellAccessories);
    }

    private static EquipExclusiveWeaponRuneResponse SetRune(Call call, EquipExclusiveWeaponRuneRequest request)
    {
        var (hero, gear) = (HeroPaths.FindOwned(call, request.characterId), call.Player.Gear);
        Refusal.Unless(gear.runes.Exists(one => one.uid == request.runeUid), ServerErrorCode.NOT_EXIST_RUNE);
        // Positions count from 1 up to the RuneCount of the hero's weapon level: with a RuneCount
        // of 2, positions 1 and 2 are accepted. If LevelOf returns null, the limit is 0 and every
        // position is refused.
        Refusal.Unless(request.positionId >= 1 && request.positionId <= (WeaponPaths.LevelOf(call, hero.characterId)?.RuneCount ?? 0));
        // Clears two things: the place where this rune was and the rune that was in this place. If
        // rune 7 moves from hero 1 to a position of hero 2 that holds rune 9, both old sockets go,
        // and rune 9 is free but still owned.
        gear.sockets.RemoveAll(one => one.runeUid == request.runeUid
            || (one.characterId == hero.characterId && one.positionId == request.positionId));
        var socket = new ServerCharacterWeaponRune { characterId = hero.characterId, positionId = request.positionId, runeUid = request.runeUid };
        gear.sockets.Add(socket);
        call.Quests.Count(QuestEventType.EquipExclusiveWeaponRune);
        return new EquipExclusiveWeaponRuneResponse { characterWeaponRune = socket };
    }

    /// <summary>Removes a rune from any hero's weapon. If the rune's uid is 0, removes all runes of the given hero.</summary>
    private static ReleaseBtnExclusiveWeaponRuneResponse TakeRune(Call call, ReleaseBtnExclusiveWeaponRuneRequest request)
    {
        var (hero, uid) = (request.characterId, request.runeUid);
        // Removing all runes (uid 0) isn't an error if the hero has none.
        Refusal.Unless(call.Player.Gear.sockets.RemoveAll(one => uid == 0 ? one.characterId == hero : one.runeUid == uid) > 0 || uid == 0);
        return new ReleaseBtnExclusiveWeaponRuneResponse { characterId = hero, runeUid = uid };
    }

    private static SellExclusiveWeaponRuneResponse SellRunes(Call call, SellExclusiveWeaponRuneRequest request)
    {
        var gear = call.Player.Gear;
        // Distinct keeps a uid that is sent twice from being paid for twice. An unknown uid
        // becomes null, which makes the next check refuse the whole sale.
        var sold = request.selectedUids.Distinct().Select(uid => gear.runes.Find(one => one.uid == uid)).ToList();
        Refusal.Unless(sold.Count > 0 && !sold.Contains(null), ServerErrorCode.NOT_EXIST_RUNE);
        // One rune that is still in a socket refuses the whole sale, so it has to be removed from
        // the weapon first.
        Refusal.If(gear.sockets.Exists(socket => sold.Exists(one => one!.uid == socket.runeUid)));
        // Looks up all rows before any scrap is given, so a rune without a row refuses the sale
        // while nothing has changed yet.
        var rows = sold.ConvertAll(one => call.Data.GetExclusiveWeaponRune(one!.runeDid) ?? throw new Refusal());
        call.Goods.GiveScrap(rows.Select(GearScrap.Of));
        gear.runes.RemoveAll(sold.Contains);
        return new SellExclusiveWeaponRuneResponse { selectedUids = sold.ConvertAll(one => one!.uid) };
    }

    private static EquipAccessoryResponse Wear(Call call, EquipAccessoryRequest request)
    {
        var (hero, gear) = (HeroPaths.FindOwned(call, request.characterId), call.Player.Gear);
        var accessory = gear.accessories.Find(one => one.uid == request.uid) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_ITEM_DATA);
        // The position must be the number of the accessory's own type, so a hero wears at most one
        // accessory of each type. An accessory without a row gives null, which equals no position
        // and is refused.
        Refusal.Unless((int?)call.Data.GetAccessoryData(accessory.did)?.EAccessoryType == request.positionId);
        // Takes the accessory off whoever wears it and also frees this position of the hero, as
        // with runes.
        gear.worn.RemoveAll(one => one.uid == accessory.uid || (one.characterId == hero.characterId && one.positionId == request.positionId));
        var worn = new ServerCharacterAccessory { characterId = hero.characterId, positionId = request.positionId, uid = accessory.uid };
        gear.worn.Add(worn);
        return new EquipAccessoryResponse { characterAccessory = worn };
    }

    private static ReleaseAccessoryResponse TakeOff(Call call, ReleaseAccessoryRequest request)
    {
        var (hero, uid) = (request.characterId, request.uid);
        // A uid of 0 takes off everything the hero wears and succeeds even if that is nothing. Any
        // other uid must be worn by some hero.
        Refusal.Unless(call.Player.Gear.worn.RemoveAll(one => uid == 0 ? one.characterId == hero : one.uid == uid) > 0 || uid == 0);
        return new ReleaseAccessoryResponse { characterId = hero, uid = uid };
    }

    private static SellAccessoriesResponse SellAccessories(Call call, SellAccessoriesRequest request)
    {
        var gear = call.Player.Gear;
        var sold = request.selectedUids.Distinct().Select(uid => gear.accessories.Find(one => one.uid == uid)).ToList();
        Refusal.Unless(sold.Count > 0 && !sold.Contains(null), ServerErrorCode.NOT_EXIST_ITEM_DATA);
        // Worn accessories can't be sold. A single one among the selected uids refuses them all.
        Refusal.If(gear.worn.Exists(worn => sold.Exists(one => one!.uid == worn.uid)));
        var rows = sold.ConvertAll(one => call.Data.GetAccessoryData(one!.did) ?? throw new Refusal());
        call.Goods.GiveScrap(rows.Select(GearScrap.Of));
        gear.accessories.RemoveAll(sold.Contains);
        // Option lines are stored apart from the accessories and refer to them by uid, so they
        // have to be deleted along with them.
        gear.options.RemoveAll(line => sold.Exists(one => one!.uid == line.uid));
        return new SellAccessoriesResponse { selectedUids = sold.ConvertAll(one => one!.uid) };
    }
}
