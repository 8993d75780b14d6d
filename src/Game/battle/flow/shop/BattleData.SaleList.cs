using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>Manages the list of heroes for sale.</summary>
public sealed partial class BattleData
{
    private const int SaleSlotCount = 5;
    private const int RefreshPrice = 4;

    private List<int>? forcedSaleCharacterIds;
    private bool isNextFreshFree;

    /// <summary>Whether the player has locked the sale list, so that the free refresh after a round doesn't change it.</summary>
    public bool IsLockCharacterSale { get; set; }

    /// <summary>Sets the heroes of the next sale list, which may have any length.</summary>
    public void SetForceSaleCharacters(List<int> saleCharacterIds) => forcedSaleCharacterIds = saleCharacterIds;

    public bool IsOnSale(List<int> heroIds) =>
        heroIds.SequenceEqual(SaleCharacters.Where(static sale => !sale.isPurchased).Select(static sale => sale.characterData.characterId));

    /// <summary>Fills the sale list with new heroes, and returns the heroes on sale.</summary>
    /// <param name="isForce">Whether a locked list stays unchanged.</param>
    public List<ServerCharacterData> SelectSaleCharacters(bool isForce)
    {
        if (BattleMapManager.Instance.SceneType.IsSellingHeroes() && !(isForce && IsLockCharacterSale))
        {
            var heroIds = forcedSaleCharacterIds ?? DrawHeroes();
            forcedSaleCharacterIds = null;
            SaleCharacters = [.. heroIds.Select(ToSale).OfType<SaleCharacter>()];
        }

        return SaleCharacters.ConvertAll(sale => sale.characterData);
    }

    /// <param name="isForce">Whether the game refreshes the list by itself. If the player requests the refresh, it usually costs gold.</param>
    public void RefreshSaleCharacters(bool isForce)
    {
        if (!isForce)
        {
            if (!CanRefreshSaleCharacter()) return;
            PayRefresh();
            isNextFreshFree = ServerDataStore.Instance.DiceFreeBattleCharacterShop();
        }

        SelectSaleCharacters(isForce);
    }

    public bool CanRefreshSaleCharacter() => BattleMapManager.Instance.SceneType.IsSellingHeroes() && !IsFirstTry
        && IsExistSummonCharacter() && (BattleGold >= RefreshPrice || isNextFreshFree || freeRefreshCharacterCount > 0);

    public int GetRefreshCharacterGoldCost() => isNextFreshFree ? 0 : RefreshPrice;

    private void PayRefresh()
    {
        if (isNextFreshFree) return;
        if (freeRefreshCharacterCount > 0) freeRefreshCharacterCount--;
        else ChangeBattleGold(-RefreshPrice);
    }

    /// <summary>Chooses random heroes for the sale list. In the first round, the list contains no hero twice.</summary>
    private List<int> DrawHeroes()
    {
        var candidates = SaleCandidates();
        var drawn = new List<int>();
        while (drawn.Count < SaleSlotCount && CodeHelper.RandomSelectList(candidates) is var heroId and not 0)
        {
            drawn.Add(heroId);
            if (currentRound == 1) candidates.Remove(heroId);
            if (BuyCount(heroId) + drawn.Count(id => id == heroId) >= CharacterMaxBuyCount) candidates.RemoveAll(id => id == heroId);
        }

        return drawn;
    }

    private List<int> SaleCandidates()
    {
        const int pageSize = GameFixedConfig.MAX_CHARACTER_SQUAD_MEMBER_COUNT;
        var members = SquadMembers();
        if (BattleMapManager.Instance.SceneType == SceneType.PvPTotalWarFormation && members.Count == 2 * pageSize)
        {
            var page = BattleMapManager.Instance.TotalWarFormationPage;
            members.RemoveAll(member => (member.formationId - 1) / pageSize != page - 1);
        }

        return members.ConvertAll(static member => member.characterId).FindAll(id => !IsSoldOut(id));
    }

    private static SaleCharacter? ToSale(int characterId, int order)
    {
        if (ServerDataStore.Instance.GetCharacter(characterId) is not { } hero) return null;
        var synergies = ClientDataStore.Instance.GetCharacterSynergies(characterId);
        return new()
        {
            characterData = hero,
            synergies = synergies,
            synergyIconNames = synergies.ConvertAll(type => ClientDataStore.Instance.GetSynergy(type)?.ResourceIcon ?? ""),
            order = order,
        };
    }
}
