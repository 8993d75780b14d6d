using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Manages the size of the squad: how many heroes can fight at the same time, and what one more place costs.</summary>
public sealed partial class BattleData
{
    private const int ExpandPriceStep = 5;

    /// <summary>Returns the price of one more place on the board. Each place costs more than the one before.</summary>
    public int GetExpandSquadCost() => ExpandPriceStep * (SquadCapacity - GameFixedConfig.BATTLE_BASE_SQUAD_CAPACITY + 1);

    /// <summary>
    /// Returns a product's price in the shop that opens between rounds. There, one more place on the board costs half the usual price.
    /// </summary>
    public int PriceInStageShop(ClientStageShopProduct product) =>
        product.EProductType == StageShopProductType.ExpandSquadCapacity ? GetExpandSquadCost() / 2 : product.Gold;

    public bool CanExpandSquad() => !IsFirstTry && !IsTooLateToPrepare && BattleGold >= GetExpandSquadCost() && CanExpandSquadNoCost();

    public bool CanExpandSquadNoCost() => !IsMaxExpandSquadCount();

    public bool IsMaxExpandSquadCount() => SquadCapacity >= MaxSquadCapacity;

    public void ExpandSquad()
    {
        if (!CanExpandSquad()) return;
        ChangeBattleGold(-GetExpandSquadCost());
        IncreaseSquadCapacity();
    }

    public void IncreaseSquadCapacity() => SquadCapacity++;
}
