/*
 * Carries what the player does with heroes, skins, runes and accessories from the lobby's windows
 * to the observers of UILobbyEventHandler, whose generated methods call them in the order they
 * were added. Every method here returns void, so a window can't tell from the call whether the
 * action succeeded. Heroes and skins are passed as int ids, but runes and accessories as ulong
 * uids.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The player's actions that concern heroes and their equipment.</summary>
public partial interface IUILobbyEventHandler
{
    void OnClick_CharacterSlot(int characterId);
    void OnClick_CharacterLevelUp(int characterId);
    void OnClick_CharacterPromotion(int selectedCharacterId, int useMasterCardCount);
    void OnClick_CharacterDiceStatusBtn(int characterId);
    void OnClick_DiceCharacterStatus(int characterId);
    void OnClick_ToggleLockCharacterDiceStatus(int characterId, int order);
    void OnClick_OpenExclusiveWeaponBtn(int characterId, int positionId);
    void OnClick_ExclusiveWeaponEnhanceBtn(int characterId);
    void OnClick_ExclusiveWeaponEquipBtn(int characterId, int positionId, ulong runeUid);
    void OnClick_ExclusiveWeaponReleaseBtn(int characterId, ulong runeUid);
    void OnClick_OpenSkinWindow(int characterId);
    /// <summary>
    /// Both arguments are int, so swapping the hero and the skin still compiles.
    /// </summary>
    void OnClick_BuyCharacterSkin(int characterId, int skinId);
    void OnClick_OpenSkinPurchaseWindow(int characterId, int selectedSkinId);
    void OnClick_EquipCharacterSkin(int characterId, int selectedSkinId);
    void OnClick_IllustrateBtn(int characterId);
    void OnClick_OpenSellRuneWindowBtn();
    /// <summary>
    /// Every observer gets the same list instance, so a change made by one is seen by the next and
    /// by the window.
    /// </summary>
    void OnClick_SellRuneBtn(List<ulong> selectedUids);
    void OnClick_ExclusiveWeaponReleaseAllBtn(int characterId);
    void OnClick_OpenAutoDiceCharacterStatus(int selectedCharacterId);
    /// <summary>
    /// A status type missing from the dictionary isn't the same as one set to false, because
    /// indexing a missing key throws.
    /// </summary>
    void OnClick_DiceAutoConfirmBtn(int characterId, CharacterDiceGrade grade, Dictionary<CharacterStatusType, bool> gradeEnableInfos);
    void OnClick_CharacterInfoChangeBtn(int characterId, int changeValue);
    void OnClick_ResetCharacterExp(int characterId);
    void OnClick_CharacterDiceStatusRateBtn();
    void OnClick_CharacterScoreBtn(int selectedCharacterId);
    void OnClick_SetCharacterScore(int characterId, int score);
    void OnClick_SetCharacterComment(int characterId, string text);
    void OnClick_CharacterLikeBtn(int accountId, int characterId);
    void OnClick_OpenAccessoryWindow(int characterId);
    void OnClick_EquipAccessory(int characterId, AccessoryType accessoryType, ulong uid);
    void OnClick_ReleaseAccessory(int characterId, ulong uid);
    void OnClick_OpenSellAccessoryWindowBtn();
    void OnClick_SellAccessoryBtn(List<ulong> selectedUids);
    void OnClick_CharacterStoryInfoBtn(int characterId, int grade);
}
