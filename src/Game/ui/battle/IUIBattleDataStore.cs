using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>
/// What windows of a battle read of the run and the board, always as it is at that moment. Lists are the run's own: callers only
/// read them. The gates say which buttons of the preparation board can be used.
/// </summary>
public interface IUIBattleDataStore
{
    void SetBattleData(BattleData battleData);

    List<SaleCharacter> GetSalesCharacters();
    int GetBattleGold();
    int GetBattleRefreshCharacterCost();
    int GetFreeRefreshCharacterCount();
    Dictionary<int, int> GetCharacterBuyCountInfo();
    int GetBattleCharacterMaxBuyCount();

    /// <summary>Bench and ground.</summary>
    List<BattleCharacterData> GetBattleCharacters();

    /// <param name="index">Of the place on the bench.</param>
    BattleCharacterData? GetBattleWaitingCharacters(int index);

    /// <summary>Counts the heroes on the ground, without fixed units.</summary>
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

    /// <summary>Those that the player's side fights with, each at its grade.</summary>
    List<ClientArtifactData> GetArtifacts();

    int GetBattleSceneId();
    SceneType GetCurrentSceneType();
    int GetCurrentRound();
    int GetCurrentBattleRound();

    /// <summary>For a total war, whose vanguard stands already.</summary>
    bool IsSettingUpRearGuard();
    int GetBattleStageLifeCount();
    int GetPlayRouletteCount();
    List<ChangeStatusInfo> GetRouletteChangeStatusInfos();

    // What the player's units have done in this fight, by unit id.
    Dictionary<int, int> GetDamageInfo();
    Dictionary<int, int> GetTakenDamageInfo();
    Dictionary<int, int> GetHealInfo();

    bool CanBuy(SaleCharacter sale);
    bool CanRefreshSaleCharacter();
    bool CanExpandSquad();
    bool CanExpandSquadNoCost();
    bool CanOpenNormalShop();
    bool CanAutoPromotion();

    /// <summary>Now or after the present fight.</summary>
    bool CanPrepare();
}
