/*
 * Charges work on the account's balances and the player's item stacks, and record what was
 * deducted as a negative change in the current entry of the response. Each deduction goes through
 * Take first, so a refused price stops that deduction before it touches a balance. A price of zero
 * deducts nothing and adds nothing to the response. The overloads of Pay and PayItem end in the
 * PayItem method that takes an item id, which shares AddItem with the rewards.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Methods that charge the player. They refuse the request if the player can't afford the price.</summary>
internal sealed partial class Goods
{
    public void PayGold(int amount)
    {
        if (!Take(amount, Account.gold, ServerErrorCode.NOT_ENOUGH_GOLD)) return;
        Account.gold -= amount;
        Current.gold.Add(-amount);
    }

    /// <summary>Deducts free gems first, then paid gems.</summary>
    public void PayGem(int amount)
    {
        if (!Take(amount, Account.GetTotalGem(), ServerErrorCode.NOT_ENOUGH_GEM)) return;
        // With 30 free gems and a price of 50, this takes 30 free and 20 paid gems, and lists -30
        // and -20.
        var free = Math.Min(amount, Account.gem);
        Account.gem -= free;
        Account.paidGem -= amount - free;
        Current.gem.Add(-free);
        if (amount > free) Current.paidGem.Add(free - amount);
    }

    public void PayFreeGem(int amount)
    {
        // Take in PayGem compares the price with free and paid gems together. After this check,
        // the free gems cover the whole amount, so PayGem leaves the paid gems alone.
        Refusal.If(Account.gem < amount, ServerErrorCode.NOT_ENOUGH_GEM);
        PayGem(amount);
    }

    public void PayCharacterExp(int amount)
    {
        if (!Take(amount, Account.characterExp, ServerErrorCode.INVALID_REQUEST)) return;
        Account.characterExp -= amount;
        Current.characterExp -= amount;
    }

    /// <summary>Deducts entrance points. Recharging starts when the points fall below the maximum.</summary>
    public void PayEntrancePoint(int amount)
    {
        if (!Take(amount, Account.entrancePoint, ServerErrorCode.NOT_ENOUGH_ENTRANCE_POINT)) return;
        // Must come before the deduction. Below the maximum, a recharge is already running, and a
        // new start time would discard its progress.
        if (Account.entrancePoint >= Account.entrancePointMax) Account.entrancePointChargeTime = call.Time;
        Account.entrancePoint -= amount;
        Current.entrancePoint.Add(-amount);
    }

    public void PayFriendshipPoint(int amount)
    {
        if (!Take(amount, Account.friendshipPoint, ServerErrorCode.INVALID_REQUEST)) return;
        Account.friendshipPoint -= amount;
        Current.friendshipPoint.Add(-amount);
    }

    public void PayItem(int did, int count, ServerErrorCode tooFew = ServerErrorCode.NOT_ENOUGH_ITEM_STACK_COUNT)
    {
        if (Take(count, CountOf(did), tooFew)) AddItem(did, -count);
    }

    public void Pay(ItemPrice price, ServerErrorCode tooFew = ServerErrorCode.NOT_ENOUGH_ITEM_STACK_COUNT) =>
        PayItem(price.ItemId, price.Count, tooFew);

    /// <summary>Deducts the gold and the material. The caller must deduct the cards.</summary>
    public void Pay(GrowthPrice price)
    {
        PayGold(price.Gold);
        Pay(price.Material, ServerErrorCode.NOT_ENOUGH_MATERIAL_ITEM_COUNT);
    }

    public void PayItem(ItemType type, int count) =>
        PayItem(call.Data.GetItemDataItemType(type)?.Id ?? throw new Refusal(ServerErrorCode.NOT_EXIST_ITEM_DATA), count);

    public int CountOf(int itemDid) => Player.Pack.items.Find(one => one.itemDid == itemDid)?.stackCount ?? 0;

    public int CountOf(ItemType type) => call.Data.GetItemDataItemType(type) is { } row ? CountOf(row.Id) : 0;

    /// <summary>
    /// Returns false for zero, so that callers return before they use Current, which would start an
    /// entry in the response.
    /// </summary>
    private static bool Take(int amount, int have, ServerErrorCode tooFew)
    {
        Refusal.If(amount < 0);
        Refusal.If(have < amount, tooFew);
        return amount > 0;
    }

    /// <summary>
    /// A negative count is a payment. A stack that reaches zero stays in the list.
    /// </summary>
    private void AddItem(int did, int count)
    {
        var item = Player.Pack.items.Find(one => one.itemDid == did);
        if (item == null) Player.Pack.items.Add(item = new ServerItemData { itemDid = did });
        item.stackCount = Counts.Sum(item.stackCount, count);
        Current.changedItems.Add(new ServerChangedItem { item = item, changedItemCount = count });
    }
}
