/*
 * Registers five dispatch requests and answers them from the player's saved dispatch state in
 * Modes, with most of the reward rules left to DispatchGoods. Send assigns heroes to numbered
 * positions, Collect takes the rewards found so far, Upgrade raises the dispatch level, and
 * OpenBoxes turns chests from the pack into goods. Handlers check the request through Refusal
 * before they change the state.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles dispatches: heroes travel and find rewards every minute, even while the player is away.</summary>
internal static class DispatchPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetDispatchRequest, GetDispatchResponse>("/lobby/dispatch/get", (call, _) => new()
        {
            dispatch = call.Player.Modes.dispatch, dispatchCharacters = call.Player.Modes.dispatchCharacters,
        });
        routes.Add<SetDispatchCharacterRequest, SetDispatchCharacterResponse>("/lobby/dispatch/setCharacter", Send);
        routes.Add<RewardDispatchRequest, RewardDispatchResponse>("/lobby/dispatch/reward", Collect);
        routes.Add<UpgradeDispatchRequest, UpgradeDispatchResponse>("/lobby/dispatch/upgrade", Upgrade);
        routes.Add<RewardDispatchBoxRequest, RewardDispatchBoxResponse>("/lobby/dispatch/rewardBox", OpenBoxes);
    }

    private static SetDispatchCharacterResponse Send(Call call, SetDispatchCharacterRequest request)
    {
        var sent = call.Player.Modes.dispatchCharacters;
        // Positions count from 0, so with a CharacterCount of 3 only 0, 1 and 2 are accepted.
        Refusal.Unless(request.position >= 0 && request.position < DispatchGoods.RowOf(call).CharacterCount);
        // A characterId of 0 empties the position, so there is no hero to look up or to compare.
        if (request.characterId != 0)
        {
            HeroPaths.FindOwned(call, request.characterId);
            // A hero can hold only one position. Moving a hero takes two requests: one with 0 for
            // the old position, then one for the new.
            Refusal.If(sent.Exists(one => one.characterId == request.characterId));
        }

        var place = sent.Find(one => one.position == request.position);
        if (place == null) sent.Add(place = new ServerDispatchCharacter { position = request.position });
        // Runs while the position still names its previous hero, so it must stay above the
        // assignment. A position that was empty or has just been added has characterId 0 and skips
        // it.
        if (place.characterId != 0) DispatchGoods.Count(call);
        place.characterId = request.characterId;
        return new SetDispatchCharacterResponse { dispatchCharacter = place };
    }

    private static RewardDispatchResponse Collect(Call call, RewardDispatchRequest request)
    {
        DispatchGoods.Collect(call);
        call.Quests.Count(QuestEventType.RewardDispatch);
        return new RewardDispatchResponse { dispatch = call.Player.Modes.dispatch };
    }

    private static UpgradeDispatchResponse Upgrade(Call call, UpgradeDispatchRequest request)
    {
        var dispatch = call.Player.Modes.dispatch;
        // A level without a row can't be reached, so the highest level is refused here before any
        // gold is paid.
        var next = call.Data.GetDispatch(dispatch.level + 1) ?? throw new Refusal();
        Refusal.Unless(call.Data.GetAccountLevel(call.Player.Account.exp) >= next.AccountLevel);
        call.Goods.PayGold(next.CostGold);
        dispatch.level++;
        return new UpgradeDispatchResponse { dispatch = dispatch };
    }

    /// <summary>Opens all chests at once, because players can have hundreds of them.</summary>
    private static RewardDispatchBoxResponse OpenBoxes(Call call, RewardDispatchBoxRequest request)
    {
        var (box, yield) = (call.Data.GetItemDataItemType(ItemType.DispatchTreasure)!.Id, DispatchGoods.YieldOf(call));
        var count = call.Goods.CountOf(box);
        Refusal.Unless(count > 0, ServerErrorCode.NOT_ENOUGH_ITEM_STACK_COUNT);
        call.Goods.PayItem(box, count);
        var rows = call.Data.GetDispatchBoxRewards();
        // Each chest draws its own row, but equal draws are given together: 5 chests that draw row
        // 1 three times and row 2 twice lead to two Give calls, with factors 3 and 2. Sorting by
        // Id gives the rewards a fixed order.
        foreach (var found in Enumerable.Range(0, count).CountBy(_ => call.Chance.Pick(rows, one => one.Rate)).OrderBy(one => one.Key.Id))
            call.Goods.Give(found.Key.ERewardType, found.Key.RewardId, Counts.Product(yield.InChest(found.Key), found.Value));
        return new RewardDispatchBoxResponse { item = call.Player.Pack.items.Find(one => one.itemDid == box) };
    }
}
