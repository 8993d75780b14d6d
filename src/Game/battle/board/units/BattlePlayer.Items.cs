using Engine;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>The items that the unit wears or drops.</summary>
public sealed partial class BattlePlayer
{
    private readonly List<BattleItem> equipItems = [];
    private readonly List<int> dropItemIds = [];

    /// <returns>False if the unit has no free slot or already wears the item.</returns>
    public bool EquipItem(BattleItem item)
    {
        if (equipItems.Count >= GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT || equipItems.Contains(item)) return false;
        equipItems.Add(item);
        return true;
    }

    /// <summary>Replaces all items that the unit wears.</summary>
    public void EquipItems(List<BattleItem> items)
    {
        equipItems.Clear();
        var known = items.FindAll(item => item.itemData != null);
        known.ForEach(item => EquipItem(item));
        hpBar.OrNone()?.SetItemIcon(known.ConvertAll(item => item.itemData!.ResourceIcon));
        ResetStatus(isResetSkill: true);
        if (known.Count > 0 && TeamType == TeamType.Blue) Board.SetIsEquipItem();
    }

    public bool IsEquippedBattleItem() => equipItems.Count > 0;

    public void AddDropItemId(int itemId) => dropItemIds.Add(itemId);
}
