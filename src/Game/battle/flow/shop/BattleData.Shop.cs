using Karvex.Server.Data;

namespace Karvex.Battle;

public sealed partial class BattleData
{
    /// <summary>The next sale list is these heroes.</summary>
    public void SetForceSaleCharacters(List<int> saleCharacterIds) => throw new NotImplementedException();

    /// <summary>Draws a new sale list.</summary>
    /// <param name="isForce">The free one after a round, which a locked list withstands.</param>
    public List<ServerCharacterData> SelectSaleCharacters(bool isForce) => throw new NotImplementedException();

    /// <param name="isForce">The free one after a round; else the player's, which costs.</param>
    public void RefreshSaleCharacters(bool isForce) => throw new NotImplementedException();

    public bool CanRefreshSaleCharacter() => throw new NotImplementedException();
    public int GetRefreshCharacterGoldCost() => throw new NotImplementedException();
    public bool IsExistSummonCharacter() => throw new NotImplementedException();

    /// <param name="errorMsg">Key of the text that says why not; empty when there is nothing to say.</param>
    public BattleCharacterData? PurchaseCharacter(int index, out string errorMsg) => throw new NotImplementedException();

    public BattleCharacterData? AddBattleCharacter(ServerCharacterData? characterData, int battleGrade, out string errorMsg) =>
        throw new NotImplementedException();

    public BattleCharacterData? AddRandomCharacter(int grade, out string errorMsg) => throw new NotImplementedException();
    public void AddCharacterBuyCountInfo(int characterId, int buyCount) => throw new NotImplementedException();
}
