/*
 * Checks the rules for equipping, releasing and selling weapon runes and accessories. The
 * constructor gives player 1 known gear and then signs in, so both tests start from the same uids.
 * Requests go through Get when they must succeed and Refused when a given error is expected, and
 * the effect is read from Store or a fresh store.
 */
namespace Karvex.LocalServer.Tests;

public sealed class GearTests : RichPlayer
{
    public GearTests()
    {
        Server.Change(1, player =>
        {
            player.Gear.runes = [new() { uid = 1, runeDid = 101 }, new() { uid = 2, runeDid = 102 }];
            player.Gear.accessories = [.. Accessories().Select((row, i) => new ServerInventoryAccessory { uid = 11 + (ulong)i, did = row.Id })];
            // Lies above the uids in use here (1, 2, 11 and 12), so numbering that continues from
            // it cannot collide with them.
            player.Gear.lastUid = 20;
        });
        Client.SignIn("rich");
    }

    [Fact]
    public void A_rune_can_be_in_only_one_weapon_and_cannot_be_sold_while_it_is_equipped()
    {
        Get<EquipExclusiveWeaponRuneResponse>(it => it.EquipExclusiveWeaponRune(1, 1, 1));
        Get<EquipExclusiveWeaponRuneResponse>(it => it.EquipExclusiveWeaponRune(3, 1, 1));
        Assert.Equal(3, Assert.Single(Client.FreshStore().characterWeaponRunes).characterId);
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SellExclusiveWeaponRunes([1, 2]));
        // One unknown uid refuses the whole sale: rune 2 is still there to be sold below.
        Refused(ServerErrorCode.NOT_EXIST_RUNE, it => it.SellExclusiveWeaponRunes([2, 99]));
        Get<ReleaseBtnExclusiveWeaponRuneResponse>(it => it.ReleaseExclusiveWeaponRune(3, 1));
        var material = MaterialCount(ItemType.RuneDisassembleMaterial);
        // Uid 1 is listed twice on purpose; the repetition must not make the request fail.
        Get<SellExclusiveWeaponRuneResponse>(it => it.SellExclusiveWeaponRunes([1, 2, 1]));
        Assert.True(MaterialCount(ItemType.RuneDisassembleMaterial) > material);
        Assert.Empty(Client.FreshStore().inventoryRune);
    }

    [Fact]
    public void Accessories_fit_only_their_own_slot_and_cannot_be_sold_while_equipped()
    {
        var place = (int)Accessories()[0].EAccessoryType;
        // The first accessory is offered to a slot one above its own type.
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.EquipAccessory(1, place + 1, 11));
        Get<EquipAccessoryResponse>(it => it.EquipAccessory(1, place, 11));
        Refused(ServerErrorCode.INVALID_REQUEST, it => it.SellAccessories([11]));
        Get<ReleaseAccessoryResponse>(it => it.ReleaseAccessory(1, 11));
        Get<SellAccessoriesResponse>(it => it.SellAccessories([11, 12]));
        Assert.Empty(Client.FreshStore().inventoryAccessories);
    }

    private static List<ClientAccessoryData> Accessories() => ClientDataStore.Instance.GetAccessoryData().GetRange(0, 2);

    private static int MaterialCount(ItemType type) =>
        Store.items.Find(one => one.itemDid == ClientDataStore.Instance.GetItemDataItemType(type)!.Id)?.stackCount ?? 0;
}
