/*
 * Answers what a battle's windows ask by passing each call on to one of three sources: the run
 * given to SetBattleData, the board singleton or the player's own Loadout. Nothing is cached here,
 * so a window that needs fresh values must ask again. SetBattleData has to be called before any
 * member that reads the run, while members that read only the board or the loadout don't depend on
 * it. The few members with logic of their own filter, copy or compare what a source returns.
 */
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Gives the windows of a battle read access to the current state of the run and the board.</summary>
public sealed class UIBattleDataStore : IUIBattleDataStore
{
    /// <summary>
    /// Null until SetBattleData is called, in spite of its type, so reading the run earlier throws
    /// a NullReferenceException. A later call switches every member that uses the run to the new
    /// one.
    /// </summary>
    private BattleData run = null!;

    /// <summary>
    /// Looked up on each use instead of being stored, so this class never holds on to an old board
    /// instance.
    /// </summary>
    private static BattleMapManager Board => BattleMapManager.Instance;

    public void SetBattleData(BattleData battleData) => run = battleData;

    public List<SaleCharacter> GetSalesCharacters() => run.SaleCharacters;
    public int GetBattleGold() => run.BattleGold;
    public int GetBattleRefreshCharacterCost() => run.GetRefreshCharacterGoldCost();
    public int GetFreeRefreshCharacterCount() => run.GetFreeRefreshCharacterCount();
    public Dictionary<int, int> GetCharacterBuyCountInfo() => run.GetCharacterBuyCountInfo();
    public int GetBattleCharacterMaxBuyCount() => run.CharacterMaxBuyCount;

    public List<BattleCharacterData> GetBattleCharacters() => run.BattleCharacters;
    public BattleCharacterData? GetBattleWaitingCharacters(int index) => run.GetWaitingRoomCharacter(index);
    public int GetBattleCharacterCount() => run.GetBattleFieldCharacterCount();
    public int GetBattleCapacity() => run.SquadCapacity;
    public int GetBattleExpandSquadCost() => run.GetExpandSquadCost();
    public int GetStageShopPrice(ClientStageShopProduct product) => run.PriceInStageShop(product);
    public bool IsMaxExpandSquadCount() => run.IsMaxExpandSquadCount();
    public bool IsExistUpgradableCharacter() => run.IsExistUpgradableCharacter();

    public List<BattleItem> GetBattleItemAll() => run.Items;
    /// <summary>
    /// FindAll builds a new list, so an item that is equipped later stays in it until the next
    /// call. An ownerId of 0 marks an item that no unit wears.
    /// </summary>
    public List<BattleItem> GetBattleNoEquipItems() => run.Items.FindAll(static item => item.ownerId == 0);
    public BattleItem? GetBattleItem(int itemUid) => run.GetBattleItem(itemUid);

    public List<BattleSynergy> GetBattleSynergies(TeamType teamType) => run.GetBattleSynergies(teamType);
    public List<Skill> GetPetSkills(TeamType teamType) => Board.GetPetSkills(teamType);
    /// <summary>
    /// Copies the artifacts into a new list, so adding or removing entries there doesn't affect the
    /// loadout.
    /// </summary>
    public List<ClientArtifactData> GetArtifacts() => [.. Loadout.Own.GetArtifacts()];

    public int GetBattleSceneId() => run.SceneId;
    public SceneType GetCurrentSceneType() => Board.SceneType;
    public int GetCurrentRound() => run.GetCurrentRound();
    /// <summary>
    /// Gives the same number as GetCurrentRound, because both read it from the run.
    /// </summary>
    public int GetCurrentBattleRound() => run.GetCurrentRound();
    /// <summary>
    /// Pages count as the second squad from 2 upwards: page 1 gives false, page 2 gives true.
    /// </summary>
    public bool IsSettingUpSecondSquad() => Board.TotalWarFormationPage > 1;
    public int GetBattleStageLifeCount() => run.GameLifeCount;
    public int GetPlayRouletteCount() => run.GetPlayRouletteCount();
    public List<ChangeStatusInfo> GetRouletteChangeStatusInfos() => Board.RouletteStatusInfos;

    public Dictionary<int, int> GetDamageInfo() => Board.GetDamageInfo();
    public Dictionary<int, int> GetTakenDamageInfo() => Board.GetTakenDamageInfo();
    public Dictionary<int, int> GetHealInfo() => Board.GetHealInfo();

    public bool CanBuy(SaleCharacter sale) => run.CanBuy(sale);
    public bool CanRefreshSaleCharacter() => run.CanRefreshSaleCharacter();
    public bool CanExpandSquad() => run.CanExpandSquad();
    public bool CanExpandSquadNoCost() => run.CanExpandSquadNoCost();
    /// <summary>
    /// False in round 1 and true from round 2 on. Gold plays no part in this check.
    /// </summary>
    public bool CanOpenNormalShop() => run.GetCurrentRound() > 1;
    public bool CanPrepare() => !run.IsTooLateToPrepare;
    /// <summary>
    /// Only tests whether the run has a promotion to offer. The promotion itself is dropped, not
    /// carried out.
    /// </summary>
    public bool CanAutoPromotion() => run.GetAutoPromotion() != null;
}
