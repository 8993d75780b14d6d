using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>Adds heroes to the run, for example when the player buys them.</summary>
public sealed partial class BattleData
{
    public const string BenchIsFull = "ErrorMessage_Not_Enough_WaitRoom_Capacity";

    /// <param name="errorMsg">The key of the text that explains why the purchase failed, or empty if no message should be shown.</param>
    public BattleCharacterData? PurchaseCharacter(int index, out string errorMsg)
    {
        errorMsg = "";
        if (SaleCharacters.ElementAtOrDefault(index) is not { isPurchased: false } sale) return null;
        errorMsg = WhyNotBuy(sale.characterData.characterId);
        if (errorMsg.Length > 0) return null;
        ChangeBattleGold(-GameFixedConfig.BATTLE_CHARACTER_COST);
        sale.isPurchased = true;
        return AddBattleCharacter(sale.characterData, 1, out errorMsg);
    }

    /// <summary>Adds a hero to the bench. If the bench is full, the caller must move the hero to the board immediately.</summary>
    public BattleCharacterData? AddBattleCharacter(ServerCharacterData? characterData, int battleGrade, out string errorMsg)
    {
        errorMsg = "";
        if (characterData == null) return null;
        if (HasNoPlaceFor(characterData.characterId))
        {
            errorMsg = BenchIsFull;
            return null;
        }

        var hero = new BattleCharacterData
        {
            uid = BattleIdIssuer.Instance.IssueId(BattleIDCategory.Character),
            characterData = characterData,
            Grade = battleGrade,
            place = BattleCharacterPlace.WaitingRoom,
            // The first free slot, or slot 0 if the bench is full.
            waitingPositionIndex = FreeBenchSlot(),
            synergies = ClientDataStore.Instance.GetCharacterSynergies(characterData.characterId),
        };
        BattleCharacters.Add(hero);
        AddCharacterBuyCountInfo(characterData.characterId, GetCombinedCharacterCount(battleGrade));
        return hero;
    }

    /// <summary>Adds a random hero from the squad. Prefers heroes that aren't sold out and for which there is a free place.</summary>
    public BattleCharacterData? AddRandomCharacter(int grade, out string errorMsg)
    {
        var heroIds = SquadMembers().ConvertAll(static member => member.characterId);
        if (heroIds.Exists(id => !HasNoPlaceFor(id))) heroIds.RemoveAll(HasNoPlaceFor);
        var buyable = heroIds.FindAll(id => !IsSoldOut(id));
        var drawn = CodeHelper.RandomSelectList(buyable.Count > 0 ? buyable : heroIds);
        return AddBattleCharacter(ServerDataStore.Instance.GetCharacter(drawn), grade, out errorMsg);
    }

    /// <summary>Whether the player can buy one more hero, or one more place on the board.</summary>
    public bool CanGrow => CanBuyMore || CanExpandSquad();

    /// <summary>Whether the player can buy one of the heroes on offer, or pay for new offers and then buy one.</summary>
    private bool CanBuyMore =>
        SaleCharacters.Exists(CanBuy)
        || (BattleGold >= RefreshPrice + GameFixedConfig.BATTLE_CHARACTER_COST && IsExistSummonCharacter() && !IsExceedWaitingRoomCapacity());

    public bool CanBuy(SaleCharacter sale) => !sale.isPurchased && WhyNotBuy(sale.characterData.characterId).Length == 0;

    /// <summary>
    /// Returns the index of the next hero on offer that hasn't been bought, or -1 if there is none. Heroes that have reached the limit of
    /// copies come last.
    /// </summary>
    public int NextOnSale()
    {
        var next = SaleCharacters.FindIndex(sale => !sale.isPurchased && !IsSoldOut(sale.characterData.characterId));
        return next >= 0 ? next : SaleCharacters.FindIndex(static sale => !sale.isPurchased);
    }

    private string WhyNotBuy(int characterId)
    {
        if (IsSoldOut(characterId)) return "CantBuyMore";
        if (BattleGold < GameFixedConfig.BATTLE_CHARACTER_COST) return "ErrorMessage_Not_Enough_Battle_Gold";
        return HasNoPlaceFor(characterId) ? BenchIsFull : "";
    }

    private bool HasNoPlaceFor(int characterId) => IsExceedWaitingRoomCapacity() && GetAutoPlaceableBattleGroundIndex(characterId) < 0;

    private int FreeBenchSlot()
    {
        for (var slot = 0; slot < GameFixedConfig.WAIT_ROOM_CAPACITY; slot++)
            if (GetWaitingRoomCharacter(slot) == null) return slot;
        return 0;
    }
}
