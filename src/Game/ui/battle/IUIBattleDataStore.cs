using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Gives a battle's windows access to the run and the board. Callers must not change the returned lists.</summary>
public interface IUIBattleDataStore
{
    void SetBattleData(BattleData battleData);

    List<SaleCharacter> GetSalesCharacters();
    int GetBattleGold();
    int GetBattleRefreshCharacterCost();
    int GetFreeRefreshCharacterCount();
    Dictionary<int, int> GetCharacterBuyCountInfo();
    int GetBattleCharacterMaxBuyCount();

    /// <summary>Returns the player's heroes on the bench and on the board, including scarecrows.</summary>
    List<BattleCharacterData> GetBattleCharacters();

    /// <param name="index">The index of the cell on the bench.</param>
    BattleCharacterData? GetBattleWaitingCharacters(int index);

    /// <summary>
    /// Returns the number of heroes on the board. Scarecrows summoned by an artifact aren't counted, because they don't need a place in the squad.
    /// </summary>
    int GetBattleCharacterCount();
    int GetBattleCapacity();
    int GetBattleExpandSquadCost();
    int GetStageShopPrice(ClientStageShopProduct product);
    bool IsMaxExpandSquadCount();
    bool IsExistUpgradableCharacter();

    List<BattleItem> GetBattleItemAll();
    List<BattleItem> GetBattleNoEquipItems();
    BattleItem? GetBattleItem(int itemUid);

    List<BattleSynergy> GetBattleSynergies(TeamType teamType);
    List<Skill> GetPetSkills(TeamType teamType);

    /// <summary>Returns the artifacts of the player's squad, each as the table row of its current grade.</summary>
    List<ClientArtifactData> GetArtifacts();

    int GetBattleSceneId();
    SceneType GetCurrentSceneType();
    int GetCurrentRound();
    int GetCurrentBattleRound();

    /// <summary>Whether the player is placing the second squad of a total war (a duel with two squads on each side).</summary>
    bool IsSettingUpSecondSquad();
    int GetBattleStageLifeCount();
    int GetPlayRouletteCount();
    List<ChangeStatusInfo> GetRouletteChangeStatusInfos();

    /// <summary>Returns the damage that the player's units have dealt since the last fight began, by unit id.</summary>
    Dictionary<int, int> GetDamageInfo();

    /// <summary>Returns the damage that the player's units have taken since the last fight began, by unit id.</summary>
    Dictionary<int, int> GetTakenDamageInfo();

    /// <summary>Returns how much the player's units have healed during the whole battle, by unit id.</summary>
    Dictionary<int, int> GetHealInfo();

    // Each of the following methods tells whether the player can use a button or buy an offer.
    bool CanBuy(SaleCharacter sale);
    bool CanRefreshSaleCharacter();
    bool CanExpandSquad();
    bool CanExpandSquadNoCost();
    bool CanOpenNormalShop();
    bool CanAutoPromotion();

    /// <summary>Whether the player can still prepare for a fight of this run, either now or after the current fight.</summary>
    bool CanPrepare();
}
