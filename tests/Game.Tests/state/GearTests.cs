/*
 * Checks the records that tie runes, accessories and dice bonuses to heroes, and the counting of
 * items. The tests fill the store, apply a change and compare what remains. In a socket or slot
 * record, uid 0 means empty, but ReleaseExclusiveWeaponRune takes it as a request to remove all
 * runes of the hero.
 */
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Tests.State;

public class GearTests : StoreTests
{
    [Fact]
    public void A_rune_is_removed_from_its_old_socket_when_it_is_moved_to_another()
    {
        Store.SetCharacterWeaponRune([Socket(1, 2, 7), Socket(2, 4, 8), Socket(2, 5, 0)]);
        // Rune 7 overwrites rune 8 in its new socket, and the record of its old socket is deleted,
        // not set to 0.
        Store.ChangeCharacterWeaponRune(Socket(2, 4, 7));
        Assert.Equal([(2, 4, 7UL), (2, 5, 0UL)], Sockets());

        // Emptying a socket must not count as moving rune 0, or the record of socket 5, which also
        // holds 0, would be deleted.
        Store.ChangeCharacterWeaponRune(Socket(2, 4, 0));
        Assert.Equal([(2, 4, 0UL), (2, 5, 0UL)], Sockets());
    }

    [Theory]
    [InlineData(7UL, 2)]
    [InlineData(0UL, 1)]
    public void One_rune_or_all_runes_can_be_removed_from_the_weapon_of_a_hero(ulong uid, int left)
    {
        // Hero 1 has two of the three runes: removing rune 7 leaves 2 records, and uid 0 leaves
        // only the one of hero 2.
        Store.SetCharacterWeaponRune([Socket(1, 1, 6), Socket(1, 2, 7), Socket(2, 1, 8)]);
        Store.ReleaseExclusiveWeaponRune(1, uid);
        Assert.Equal(left, Sockets().Count());
    }

    [Fact]
    public void Selling_a_rune_removes_it_from_the_inventory_but_not_from_its_weapon_socket()
    {
        Store.account.runeInventoryCount = 2;
        Store.SetInventoryRune([new() { uid = 7 }, new() { uid = 8 }]);
        Store.SetCharacterWeaponRune([Socket(1, 1, 7)]);
        Assert.True(Store.CheckFullRuneCount());
        Store.RemoveExclusiveWeaponRune([7]);
        Assert.False(Store.CheckFullRuneCount());
        Assert.Null(Store.GetInventoryRune(7UL));
        // The socket still names rune 7 after the sale, so a uid found in a socket may have no
        // rune in the inventory.
        Assert.NotNull(Store.GetCharacterWeaponRuneByUid(7));
    }

    [Fact]
    public void An_accessory_can_be_worn_by_only_one_hero()
    {
        Store.SetCharacterAccessory([new() { characterId = 1, positionId = 1, uid = 7 }]);
        Store.UpdateCharacterAccessory(new() { characterId = 2, positionId = 1, uid = 7 });
        Store.UpdateCharacterAccessory(new() { characterId = 2, positionId = 2, uid = 0 });
        Assert.Equal([(2, 7UL), (2, 0UL)], Store.GetCharacterAccessories().Select(one => (one.characterId, one.uid)));
        Assert.Null(Store.GetCharacterAccessoryData(2, 1)); // The accessory isn't in the inventory, as if it had been sold.
    }

    [Fact]
    public void Rerolled_dice_bonuses_move_to_the_end_of_the_list()
    {
        Store.SetCharacterDiceStatus([Line(1, 1), Line(2, 2), Line(3, 1)]);
        Assert.True(Store.IsExistLegendaryDiceNoLock(1));
        Store.ChangeCharacterDiceStatus([Line(1, 1), Line(2, 1)]);
        Assert.Equal([3, 1, 2], Store.GetCharacterDiceStatus(1).Select(line => line.order));
        Assert.Equal([1, 2], Store.ChangedCharacterDiceStatus.Select(line => line.order));

        Store.ChangeCharacterDiceStatus(Line(3, 2, isLock: true));
        Store.ChangeCharacterDiceStatus(Line(4, 99));
        Assert.False(Store.IsExistLegendaryDiceNoLock(1));
    }

    [Fact]
    public void Items_can_be_counted_by_id_or_by_type()
    {
        Store.ChangeItem(new() { itemDid = 9, stackCount = 4 });
        // The type is looked up in the item table, where item 9 is a CharacterMasterCard.
        Assert.Equal((4, 4, 0), (Store.GetItemStackCount(9), Store.GetItemStackCount(ItemType.CharacterMasterCard), Store.GetItemStackCount(8)));
        Assert.Equal(0, Store.GetItemStackCount((ItemType)999));
    }

    private static ServerCharacterWeaponRune Socket(int hero, int position, ulong rune) =>
        new() { characterId = hero, positionId = position, runeUid = rune };

    private static ServerCharacterDiceStatus Line(int order, int statusId, bool isLock = false) =>
        new() { characterDid = 1, order = order, statusId = statusId, isLock = isLock };

    private static IEnumerable<(int, int, ulong)> Sockets() =>
        Store.GetCharacterWeaponRune().Select(one => (one.characterId, one.positionId, one.runeUid));
}
