/*
 * Compares what the player has reached with what has been claimed, and lights a dot if something
 * is left over. The collection checks for heroes and pets differ only in their reward rows and
 * ids, and both end in CanCollect. The season pass and shop checks pass the player's records to
 * SeasonPassSteps and ShopGifts, which find the waiting rewards.
 */
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The notification dots for unclaimed rewards of the collection book, the season pass and the shop.</summary>
public sealed partial class ServerDataStore
{
    private static List<ClientCollectionReward> CharacterCollection =>
        ClientDataStore.Instance.GetCollectionReward(CollectionCategory.Character, CollectionType.Promotion);

    private static List<ClientCollectionReward> PetCollection =>
        ClientDataStore.Instance.GetCollectionReward(CollectionCategory.Pet, CollectionType.Promotion);

    public bool CheckCollectionCharacterAlarm()
    {
        // Fetched once and passed on, so that the table isn't queried again for each hero.
        var rows = CharacterCollection;
        return characters.Exists(character => CheckCollectionAlarmCharacter(rows, character));
    }

    public bool CheckCollectionPetAlarm()
    {
        var rows = PetCollection;
        return pets.Exists(pet => CheckCollectionAlarmPet(rows, pet));
    }

    /// <summary>
    /// A hero that the player doesn't own has no dot.
    /// </summary>
    public bool CheckCollectionAlarmCharacter(int characterId) =>
        GetCharacter(characterId) is { } character && CheckCollectionAlarmCharacter(CharacterCollection, character);

    public bool CheckCollectionAlarmPet(int petId) => GetPet(petId) is { } pet && CheckCollectionAlarmPet(PetCollection, pet);

    public bool CheckCollectionAlarmCharacter(List<ClientCollectionReward> collectionData, ServerCharacterData character) =>
        CanCollect(collectionData, CollectionCategory.Character, character.characterId, character.grade);

    public bool CheckCollectionAlarmPet(List<ClientCollectionReward> collectionData, ServerPetData pet) =>
        CanCollect(collectionData, CollectionCategory.Pet, pet.did, pet.grade);

    public bool CheckSeasonPassRewardAlarm() =>
        GetSeasonPassReward(SeasonPassType.Season) is { } pass && new SeasonPassSteps(ClientDataStore.Instance, pass).IsAnyWaiting;

    public bool CheckAlarmShopFreeProduct() => ShopGifts.Waiting(ClientDataStore.Instance, shopBuyCounts).Any();

    /// <param name="category">The category of the shop tab that may get a notification dot.</param>
    public bool CheckAlarmShopFreeProduct(ShopDisplayCategory category) =>
        ShopGifts.Waiting(ClientDataStore.Instance, shopBuyCounts).Any(product => product.EDisplayDisplayCategory == category);

    /// <summary>
    /// Looks only at the buy count, not at the price or category of the product.
    /// </summary>
    public bool CheckContentsAlarmFreeProduct(int productId) => GetShopBuyCount(productId) == 0;

    /// <summary>Whether a reward can be claimed at this grade. The rows of a category must be sorted by the grade that they require.</summary>
    private bool CanCollect(List<ClientCollectionReward> rows, CollectionCategory category, int id, int grade)
    {
        // The id is compared with characterId for pets too, so the category has to separate the
        // two.
        var claimed = GetCollectingBookReward(category, CollectionType.Promotion);
        // TakeWhile stops at the first row above the grade. With rows for grades 1, 2, 3 and 5, a
        // grade of 3 and claims for 1 and 2, the row for 3 is still unclaimed, so the result is
        // true.
        return rows.TakeWhile(row => row.NeedValue <= grade)
            .Any(row => !claimed.Exists(one => one.characterId == id && one.needValue == row.NeedValue));
    }
}
