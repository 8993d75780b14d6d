/*
 * Runes and accessories are created here from table rows. GiveGear, which Give calls for types
 * that it doesn't handle itself, picks one row for each piece and either adds the piece with
 * random values or, without a free slot, turns it into scrap. The scrap goes back through Give as
 * ordinary items. NeedRoom and WhyNot only check whether a reward could be given, and change
 * nothing. Added pieces go into the player's gear and into the current entry of the response, and
 * take their uid from one shared counter.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Methods that give runes and accessories, each with its own random values.</summary>
internal sealed partial class Goods
{
    /// <summary>Refuses a purchase if the player can't get the goods, so that the player doesn't pay for them.</summary>
    public void NeedRoom(RewardType type, int id, int count)
    {
        if (WhyNot(type, id, count) is { } reason) throw new Refusal(reason);
    }

    /// <summary>Returns why the player can't get this reward now, or null if nothing prevents it.</summary>
    public ServerErrorCode? WhyNot(RewardType type, int id, int count) =>
        IsRune(type) && FreeRunes < count ? ServerErrorCode.EXCEED_MAX_RUNE_INVENTORY
        : IsAccessory(type) && FreeAccessories < count ? ServerErrorCode.EXCEED_MAX_ACCESSORY_INVENTORY
        : type == RewardType.SeasonPassPoint && SeasonPasses.Of(call, SeasonPassType.Season) is not { seasonId: not 0 }
            ? ServerErrorCode.NOT_SHOP_BUY_PERIODIC_TIME
        : !Exists(type, id) ? ServerErrorCode.INVALID_REQUEST
        : null;

    /// <summary>Whether the tables contain the reward. Mail can outlive its reward, because an update can remove table rows.</summary>
    private bool Exists(RewardType type, int id) => type switch
    {
        RewardType.Item => call.Data.GetItemData(id) != null,
        RewardType.CharacterCard => call.Data.GetCharacterData(id) != null,
        RewardType.PetCard => call.Data.GetPetData(id) != null,
        RewardType.ExclusiveWeaponRune => call.Data.GetExclusiveWeaponRune(id) != null,
        RewardType.Accessory => call.Data.GetAccessoryData(id) != null,
        RewardType.RuneRandomBox => call.Data.GetRandomBoxRate(RandomBoxType.Rune, id).Count > 0,
        RewardType.AccessoryRandomBox => call.Data.GetRandomBoxRate(RandomBoxType.Accessory, id).Count > 0,
        RewardType.ShopRandomBox => call.Data.GetShopRandomBox(id).Count > 0,
        _ => type != RewardType.None && Enum.IsDefined(type),
    };

    /// <summary>
    /// Counted again at each use, so GiveGear sees the slots that it has just filled.
    /// </summary>
    private int FreeRunes => Account.runeInventoryCount - Player.Gear.runes.Count;
    private int FreeAccessories => Account.accessoryInventoryCount - Player.Gear.accessories.Count;

    /// <summary>
    /// The meaning of the reward's id depends on the type: the id of a rune, a grade or the id of a
    /// box.
    /// </summary>
    private static bool IsRune(RewardType type) =>
        type is RewardType.ExclusiveWeaponRune or RewardType.ExclusiveWeaponRuneGrade or RewardType.RuneRandomBox;

    private static bool IsAccessory(RewardType type) => type
        is RewardType.Accessory or RewardType.AccessoryGrade or RewardType.AccessoryNecklaceGrade or RewardType.AccessoryRandomBox;

    /// <summary>Gives runes or accessories, or materials instead if the inventory is full. Refuses all other types of rewards.</summary>
    private void GiveGear(RewardType type, int id, int count)
    {
        // Give sends every type without a case of its own here, so this is where unsupported types
        // are refused.
        Refusal.Unless(IsRune(type) || IsAccessory(type));
        List<GearScrap> scrap = [];
        for (var i = 0; i < count; i++)
        {
            if (IsRune(type))
            {
                var rune = PickRune(type, id);
                // The space is checked for each piece. With 2 free slots and a count of 5, the
                // first 2 runes are added and the other 3 become scrap.
                if (FreeRunes > 0) Add(rune);
                else scrap.Add(GearScrap.Of(rune));
            }
            else
            {
                var accessory = PickAccessory(type, id);
                if (FreeAccessories > 0) Add(accessory);
                else scrap.Add(GearScrap.Of(accessory));
            }
        }

        // Waits until the loop has ended, so that pieces with the same material are combined into
        // one reward.
        GiveScrap(scrap);
    }

    public void GiveScrap(IEnumerable<GearScrap> pieces)
    {
        // Pieces worth 10, 10 and 20 of the same material become one gift of 40, and so one
        // changed item in the response instead of three.
        foreach (var same in pieces.GroupBy(static piece => piece.Material, static piece => piece.Count))
            Give(RewardType.Item, call.Data.GetItemDataItemType(same.Key)!.Id, same.Sum());
    }

    /// <summary>
    /// A specific rune is looked up by id. Otherwise the grade is settled first, either drawn from
    /// the box by rate or taken directly from the id, and then a rune of that grade is picked.
    /// </summary>
    private ClientExclusiveWeaponRune PickRune(RewardType type, int id)
    {
        if (type == RewardType.ExclusiveWeaponRune) return call.Data.GetExclusiveWeaponRune(id) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_RUNE);
        var grade = type == RewardType.RuneRandomBox
            ? call.Chance.Pick(call.Data.GetRandomBoxRate(RandomBoxType.Rune, id), row => row.Rate).ERuneGrade
            : (RuneGrade)id;
        return call.Chance.Pick(call.Data.GetExclusiveWeaponRune().FindAll(row => row.RuneGrade == grade));
    }

    private ClientAccessoryData PickAccessory(RewardType type, int id)
    {
        if (type == RewardType.Accessory) return call.Data.GetAccessoryData(id) ?? throw new Refusal(ServerErrorCode.NOT_EXIST_ITEM_DATA);
        var grade = type == RewardType.AccessoryRandomBox
            ? call.Chance.Pick(call.Data.GetRandomBoxRate(RandomBoxType.Accessory, id), row => row.Rate).EAccessoryGrade
            : (AccessoryGrade)id;
        // Only the necklace type narrows the choice to necklaces. The other types accept any kind
        // of accessory of the grade.
        return call.Chance.Pick(call.Data.GetAccessoryData().FindAll(
            row => row.EGrade == grade && (type != RewardType.AccessoryNecklaceGrade || row.EAccessoryType == AccessoryType.Necklace)));
    }

    private void Add(ClientExclusiveWeaponRune row)
    {
        // The counter is raised before use and is shared with accessories, so a rune and an
        // accessory don't get the same uid from it.
        var rune = new ServerInventoryRune
        {
            uid = ++Player.Gear.lastUid,
            runeDid = row.Id,
            statusValue = call.Chance.Between(row.ValueMin, row.ValueMax),
        };
        Player.Gear.runes.Add(rune);
        // The response lists the same object that the inventory holds, not a copy.
        Current.exclusiveWeaponRunes.Add(rune);
    }

    private void Add(ClientAccessoryData row)
    {
        // The value moves in steps of Division. From 1 to 2 with a Division of 0.25 there are 4
        // steps, so a draw of 3 gives 1.75. Rounding matters because a float division can end just
        // below a whole number, and the cast alone would then lose the top step. Without a
        // positive Division, the value is the minimum.
        var steps = row.Division > 0 ? (int)MathF.Round((row.MaxStatusValue - row.MinStatusValue) / row.Division) : 0;
        var accessory = new ServerInventoryAccessory
        {
            uid = ++Player.Gear.lastUid,
            did = row.Id,
            statusValue = row.MinStatusValue + row.Division * call.Chance.Between(0, steps),
        };
        Player.Gear.accessories.Add(accessory);
        Current.accessories.Add(accessory);
        // Options are stored in a separate list and belong to the accessory only through its uid.
        AddOptions(accessory.uid, row.OptionCount);
    }

    private void AddOptions(ulong uid, int count)
    {
        // Works on a copy, because picked rows are removed below and the table itself must stay
        // complete.
        var rows = call.Data.GetAccessoryOptionData().ToList();
        // Order starts at 1. The loop also ends when no rows are left, so an OptionCount of 3 with
        // 2 rows gives 2 options.
        for (var order = 1; order <= count && rows.Count > 0; order++)
        {
            var row = call.Chance.Pick(rows);
            // Prevents the same row from being picked twice for one accessory.
            rows.Remove(row);
            var option = new ServerAccessoryOption
            {
                uid = uid,
                order = order,
                optionId = row.Id,
                optionValue = call.Chance.Between(row.ValueMin, row.ValueMax),
            };
            Player.Gear.options.Add(option);
            Current.accessoryOptions.Add(option);
        }
    }
}
