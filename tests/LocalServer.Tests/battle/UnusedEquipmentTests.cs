/*
 * Checks that a fight doesn't start while a piece of equipment has no owner, and that the warning
 * brings this piece to the top of the inventory.
 */
using System.Runtime.CompilerServices;
using Karvex.Battle;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class UnusedEquipmentTests() : BattleTests(nameof(UIBattleWaitingWindow))
{
    [Fact]
    public void Starting_a_fight_with_unused_equipment_shows_a_warning_and_moves_that_equipment_to_the_top_of_the_inventory()
    {
        EnterStage(1);
        Battle.OnClick_SaleSlot(0, default);
        var piece = $"{ClientDataStore.Instance.GetBattleEquipmentGrade(0)[0].Id}";
        for (var i = 0; i <= GameFixedConfig.MAX_BATTLE_ITEM_INVENTORY_COUNT; i++) Battle.SendCheat("AddBattleItem", [piece]);
        var items = DataOf(Battle).Items;
        // Only the last piece stays without an owner. It starts at the far end, so finding it in
        // the first slot proves that it was moved.
        foreach (var worn in items[..^1]) worn.ownerId = 1;

        Assert.False(Battle.OnClick_BattleStart());
        Assert.Equal(TextManagerExtension.GetText("EquipmentLeftToBattleStartDesc"), Find<UICommonConfirmWindow>()!.messageText.Text);
        Assert.Equal(items[^1].uid, Find<UIBattleWaitingWindow>()!.Object.GetComponentsInChildren<UIBattleInventoryItemSlot>()[0].itemUid);
    }

    /// <summary>
    /// Gives direct access to a private field of BattleMain. The name must match that field
    /// exactly, or the call fails at run time.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "battleData")]
    private static extern ref BattleData DataOf(BattleMain main);
}
