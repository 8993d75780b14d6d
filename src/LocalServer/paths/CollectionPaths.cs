/*
 * Lists and pays the collection rewards. Reward matches the request to a reward row, reads the
 * grade of the hero or pet, refuses a repeated claim, and then records the claim and gives the
 * goods.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles the collection book, in which players claim rewards for the grades of their heroes and pets.</summary>
internal static class CollectionPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetCollectionRequest, GetCollectionResponse>(
            "/lobby/collection/get", (call, _) => new() { collectionReward = call.Player.Roster.collectionRewards });
        routes.Add<RewardCollectionRequest, RewardCollectionResponse>("/lobby/collection/reward", Reward);
    }

    private static RewardCollectionResponse Reward(Call call, RewardCollectionRequest request)
    {
        var (category, type) = ((CollectionCategory)request.collectionCategory, (CollectionType)request.collectionType);
        // The needed value must match a row exactly, so a value between two steps is refused.
        var row = call.Data.GetCollectionReward(category, type).Find(one => one.NeedValue == request.needValue) ?? throw new Refusal();
        // For pets, the request's characterId holds the did of the pet. Other categories look it
        // up among the heroes. The grade is null if the player doesn't own it.
        var grade = category == CollectionCategory.Pet
            ? call.Player.Roster.pets.Find(one => one.did == request.characterId)?.grade
            : call.Player.Roster.characters.Find(one => one.characterId == request.characterId)?.grade;
        // Comparing null gives false, so a hero or pet that isn't owned is refused too. For a
        // needed value of 3, a grade of 5 passes and a grade of 2 doesn't.
        Refusal.Unless(grade > 0 && grade >= row.NeedValue);
        var claimed = call.Player.Roster.collectionRewards;
        // A claim is identified by these four values together, so the same hero can still claim
        // the reward for another needed value.
        Refusal.If(claimed.Exists(one => (one.collectionCategory, one.collectionType, one.characterId, one.needValue)
            == (request.collectionCategory, request.collectionType, request.characterId, request.needValue)));
        var reward = new ServerCollectionReward
        {
            collectionCategory = request.collectionCategory,
            collectionType = request.collectionType,
            characterId = request.characterId,
            needValue = request.needValue,
        };
        claimed.Add(reward);
        call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        return new RewardCollectionResponse { collectionReward = reward };
    }
}
