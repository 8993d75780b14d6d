using Engine;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>What it wears, and what it leaves behind.</summary>
public sealed partial class BattlePlayer
{
    private readonly List<BattleItem> equipItems = [];
    private readonly List<int> dropItemIds = [];

    /// <summary>False when it has no room or wears it already.</summary>
    public bool EquipItem(BattleItem item)
    {
        if (equipItems.Count >= GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT || equipItems.Contains(item)) return false;
        equipItems.Add(item);
        return true;
    }

    /// <summary>These in place of all that it wore.</summary>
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
