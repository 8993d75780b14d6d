using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>How many heroes fight at once.</summary>
public sealed partial class BattleData
{
    private const int ExpandPriceStep = 5;

    /// <summary>Rises with every place.</summary>
    public int GetExpandSquadCost() => ExpandPriceStep * (SquadCapacity - GameFixedConfig.BATTLE_BASE_SQUAD_CAPACITY + 1);

    /// <summary>More room costs half as much there.</summary>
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
