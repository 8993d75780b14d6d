using Karvex.Data;
using Karvex.Global;
using Karvex.Server;

namespace Karvex.Misc;

/// <summary>Checks whether heroes, pets and artifacts can be improved. In a trial's squad editor, checks the borrowed ones.</summary>
public static partial class CodeHelper
{
    private static Prices Prices => new(ClientDataStore.Instance);

    private static bool IsTrialRosterUsed =>
        ClientLocalDataStore.Instance.IsLastSelectedTrialPresetId() && ClientLocalDataStore.Instance.IsOpenEditSquadWindow;

    /// <param name="useMasterCardCount">The number of master cards that replace missing cards of the hero.</param>
    public static bool CanCharacterPromotion(int characterId, out int useMasterCardCount)
    {
        useMasterCardCount = 0;
        var player = ServerDataStore.Instance;
        var hero = IsTrialRosterUsed ? player.GetTrialCharacter(characterId) : player.GetCharacter(characterId);
        if (hero == null || Prices.Promotion(hero) is not { } price) return false;
        var missing = price.MissingCards(hero.card);
        var hasCards = player.GetItemStackCount(ItemType.CharacterMasterCard) >= missing;
        if (hasCards) useMasterCardCount = missing;
        return hasCards && CanPay(price);
    }

    public static bool CanPetPromotion(int petDid)
    {
        var player = ServerDataStore.Instance;
        var pet = IsTrialRosterUsed ? player.GetTrialPet(petDid) : player.GetPet(petDid);
        return pet != null && Prices.Promotion(pet) is { } price && price.MissingCards(pet.card) == 0 && CanPay(price);
    }

    /// <summary>Returns the text key of the reason why the player can't use a pet that they don't own.</summary>
    public static string WhyNoPet(int petDid) => CanPetPromotion(petDid) ? "SummonFirst" : "NotFoundYet";

    public static bool CanEnhanceArtifact(int artifactId)
    {
        var player = ServerDataStore.Instance;
        var artifact = IsTrialRosterUsed
            ? player.GetTrialArtifact(artifactId)
            : player.GetArtifact(BattleSpawnType.OwnPlayer, artifactId);
        return artifact != null && Prices.Enhancement(artifact) is { } price && CanPay(price);
    }

    public static bool CheckCharacterStoryReward(int characterId) => ServerDataStore.Instance.CheckCharacterStoryAlarm(characterId);

    public static bool CheckCharacterStoryReward(int characterId, int grade) =>
        ServerDataStore.Instance.CheckCharacterStoryAlarm(characterId, grade);

    /// <summary>Whether the player has enough gold and material. The cards must be checked separately.</summary>
    public static bool CanPay(GrowthPrice price) => WhyNotPay(price).Length == 0;

    /// <summary>Returns the key of the text that names what the player lacks, or an empty string if the player can pay.</summary>
    public static string WhyNotPay(GrowthPrice price) =>
        ServerDataStore.Instance.account.gold < price.Gold ? nameof(ServerErrorCode.NOT_ENOUGH_GOLD)
        : ServerDataStore.Instance.GetItemStackCount(price.Material.ItemId) < price.Material.Count ? nameof(ServerErrorCode.NOT_ENOUGH_MATERIAL_ITEM_COUNT)
        : "";
}
