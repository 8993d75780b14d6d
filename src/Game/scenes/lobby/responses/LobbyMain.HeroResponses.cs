/*
 * Applies changes to heroes and pets, such as levels, grades, skins and story rewards, and to the
 * collecting book. A callback stores the result, refreshes the window that shows it and, after a
 * level-up or a pet promotion, plays an effect there. A hero promotion goes further: it may
 * register a limited shop offer with the server, and it opens a result window.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnLevelUpCharacter(LevelUpCharacterResponse response)
    {
        State.SetCharacter(response.character);
        windowController.RefreshWindow<UICharacterInfoWindow>();
        windowController.GetWindowType<UICharacterInfoWindow>()?.PlayLevelUpEffect();
    }

    public void OnPromotionCharacter(PromotionCharacterResponse response)
    {
        // A response without a hero changes nothing and opens no result window.
        if (response.character is not { } hero) return;
        State.SetCharacter(hero);
        OfferAfterPromotion(hero);
        windowController.OpenWindowType<UICharacterUpgradeResultWindow>(window =>
            (window.characterId, window.grade) = (hero.characterId, hero.grade));
        windowController.RefreshWindowType<UICharacterInfoWindow>();
    }

    /// <summary>
    /// Shop offers are tied to a hero and a grade. If hero 7 reaches grade 11, the offer is
    /// ElevenPromotion and the search wants a row of that type with OutbreakId 7. Grade 12 gives
    /// None, and the method ends without a search.
    /// </summary>
    private void OfferAfterPromotion(ServerCharacterData hero)
    {
        var offer = hero.grade switch
        {
            1 => ShopOutbreakType.FirstPromotion,
            11 => ShopOutbreakType.ElevenPromotion,
            17 => ShopOutbreakType.SeventeenPromotion,
            _ => ShopOutbreakType.None,
        };
        if (offer == ShopOutbreakType.None) return;
        // Rows with a PackageId other than 0 are passed over, so an offer is registered under the
        // row that stands for no package.
        var product = Data.GetShopData().Find(row =>
            row.EOutBreakType == offer && row.OutbreakId == hero.characterId && row.PackageId == 0);
        // An offer that State already holds is not registered again, so a repeated response
        // doesn't send a second request for it.
        if (product != null && State.GetShopOutbreakProduct(product.Id) == null) Server.RegisterShopOutbreak(product.Id);
    }

    public void OnResetCharacterExp(ResetCharacterExpResponse response)
    {
        State.SetCharacter(response.character);
        windowController.RefreshWindow<UICharacterInfoWindow>();
    }

    public void OnEquipCharacterSkin(EquipCharacterSkinResponse response)
    {
        State.ChangeCharacterSkin(response.characterId, response.skinId);
        windowController.RefreshWindow<UICharacterSkinWindow>();
    }

    public void OnRewardCharacterStory(RewardCharacterStoryResponse response)
    {
        State.SetCharacterStoryReward(response.characterStoryReward);
        windowController.RefreshWindow<UICharacterIllustrateWindow>();
    }

    public void OnPromotionPet(PromotionPetResponse response)
    {
        State.SetPet(response.pet);
        windowController.RefreshWindow<UIPetInfoWindow>();
        // The effect plays after the refresh, so it runs over the pet's new values.
        windowController.GetWindowType<UIPetInfoWindow>()?.PlayLevelUpEffect();
    }

    public void OnGetCollectingBook(GetCollectionResponse response)
    {
        State.SetCollectingBookReward(response.collectionReward);
        windowController.OpenWindowType<UICollectingBookWindow>();
    }

    public void OnRewardCollection(RewardCollectionResponse response)
    {
        // Adds to the rewards that OnGetCollectingBook stored, where that callback sets the whole
        // record.
        State.AddCollectionReward(response.collectionReward);
        windowController.RefreshWindow<UICollectingBookWindow>();
    }
}
