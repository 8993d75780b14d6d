using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions that concern a hero, such as level-ups, ratings, stories and skins.</summary>
public sealed partial class LobbyMain
{
    /// <summary>Requests the hero's ratings. The response opens the hero's window.</summary>
    public void OnClick_CharacterSlot(int characterId) => Server.GetCharacterScore(characterId);

    public void OnClick_CharacterLevelUp(int characterId) => Server.LevelUpCharacter(characterId);

    /// <param name="useMasterCardCount">The number of master cards that the server will use in place of missing hero cards.</param>
    public void OnClick_CharacterPromotion(int selectedCharacterId, int useMasterCardCount)
    {
        if (useMasterCardCount <= 0) Promote();
        else Ask(Format("UseMaserCardCharacterPromotionDesc", MasterCardName(), useMasterCardCount), Promote);

        void Promote() => Server.PromotionCharacter(selectedCharacterId);
    }

    private static string MasterCardName() => Text(Data.GetItemDataItemType(ItemType.CharacterMasterCard)?.NameKey);

    public void OnClick_ResetCharacterExp(int characterId)
    {
        var cost = dataStore.Prices.HeroReset;
        windowController.OpenWindowType<UICommonPurchaseConfirmWindow>(window =>
        {
            window.priceText.Text = cost.ToString();
            window.SetMessage(Format("ResetCharacterExpDesc", cost), () => Server.ResetCharacterExp(characterId), null);
        });
    }

    /// <summary>Shows the next or previous hero in the order that the squad editor's list had when the hero's window was opened.</summary>
    /// <param name="changeValue">1 for the next hero, -1 for the previous one.</param>
    public void OnClick_CharacterInfoChangeBtn(int characterId, int changeValue)
    {
        if (windowController.GetWindowType<UICharacterInfoWindow>() is not { } info) return;
        var neighbour = windowController.GetWindowType<UIEditSquadWindow>()?.GetChangedPositionCharacterId(characterId, changeValue) ?? 0;
        // Do nothing if the hero isn't in the list.
        if (neighbour == 0) return;
        // Clear the previous hero's ratings and comments, because the response with the new ones may be lost.
        SetScore(null, 0, 0);
        SetComments(null, [], []);
        info.SetSelectedCharacterId(neighbour);
        info.Refresh();
        Server.GetCharacterScore(neighbour);
    }

    public void OnClick_IllustrateBtn(int characterId) =>
        windowController.OpenWindowType<UICharacterIllustrateWindow>(window => window.characterId = characterId);

    public void OnClick_CharacterStoryInfoBtn(int characterId, int grade)
    {
        if (Data.GetCharacterStoryInfo(characterId, grade) is not { } story) return;
        windowController.OpenWindowType<UIStoryDialogWindow>(window =>
            (window.characterId, window.grade, window.dialogId) = (characterId, grade, story.DialogId));
    }

    public void OnClick_CharacterScoreBtn(int selectedCharacterId) =>
        windowController.OpenWindowType<UICharacterScoreWindow>(window => window.characterId = selectedCharacterId);

    public void OnClick_SetCharacterScore(int characterId, int score) => Server.SetHeroScore(characterId, score);

    public void OnClick_SetCharacterComment(int characterId, string text) => Server.SetHeroComment(characterId, text);

    public void OnClick_CharacterLikeBtn(int accountId, int characterId) => Server.LikeHeroComment(accountId, characterId);

    public void OnClick_OpenSkinWindow(int characterId) =>
        windowController.OpenWindowType<UICharacterSkinWindow>(window => window.characterId = characterId);

    public void OnClick_OpenSkinPurchaseWindow(int characterId, int selectedSkinId) =>
        windowController.OpenWindowType<UICharacterSkinPurchaseWindow>(window =>
            (window.characterId, window.skinId) = (characterId, selectedSkinId));

    public void OnClick_BuySkinBtn(int productId) => Server.BuyShopProduct(productId, 1);

    /// <summary>Does nothing, because skins are bought as products of the shop.</summary>
    public void OnClick_BuyCharacterSkin(int characterId, int skinId) { }

    public void OnClick_EquipCharacterSkin(int characterId, int selectedSkinId) => Server.EquipCharacterSkin(characterId, selectedSkinId);

    public void OnClick_OpenCollectionBook() => Server.GetCollection();

    public void OnClick_CollectionRewardBtn(int characterId, CollectionCategory collectionCategory, CollectionType collectionType, int needValue) =>
        Server.RewardCollection(characterId, collectionCategory, collectionType, needValue);
}
