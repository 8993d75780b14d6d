/*
 * Checks the shops and item windows of a battle: which buttons can be used, what is reported when
 * they are clicked, and when the stage shop darkens or leaves the screen. The tests put gold and
 * prices into Run or products into the window before it opens, then inspect its slots. Later
 * changes take effect through Refresh or another opening.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class BattleShopTests : BattleWindowTests
{
    /// <summary>
    /// The price is 7, so 7 gold is just enough and 6 is one short. LifeCount can be bought even if
    /// isUseful is false, unlike the other two types.
    /// </summary>
    [Theory]
    [InlineData("ExpandSquadCapacity", 7, true, true)]
    [InlineData("ExpandSquadCapacity", 6, true, false)]
    [InlineData("ExpandSquadCapacity", 20, false, false)]
    [InlineData("RandomIncreaseGrade", 20, true, true)]
    [InlineData("RandomIncreaseGrade", 20, false, false)]
    [InlineData("LifeCount", 7, false, true)]
    public void The_stage_shop_sells_only_products_that_are_useful_and_affordable(string type, int gold, bool isUseful, bool canBuy)
    {
        (Run["GetBattleGold"], Run["GetStageShopPrice"]) = (gold, 7);
        Run["CanExpandSquadNoCost"] = Run["IsExistUpgradableCharacter"] = isUseful;
        var offer = new StageShopProductInfo { id = 2, product = new ClientStageShopProduct { ProductType = type } };
        var window = Open<UIBattleStageShopWindow>(it => it.productInfos = [offer]);
        var slot = Assert.Single(CellsOf<UIBattleStageShopSlot>(window));
        Assert.Equal(("7", canBuy), (slot.priceText.Text, slot.buyBtn.IsInteractable));
        // A price that is too high is dark red, and needs a white outline instead of the dark one to be readable.
        Assert.Equal((gold >= 7, gold < 7), (slot.priceText.Color == Color.White, slot.priceText.OutlineColor == Color.White));

        // The window holds this same object, so a refresh is enough to show the offer as sold.
        offer.isSold = true;
        window.Refresh();
        Assert.Equal((false, true), (slot.buyBtn.IsInteractable, slot.soldObj.IsActive));
    }

    [Fact]
    public void Each_offered_item_can_be_exchanged_once()
    {
        var items = ClientDataStore.Instance.GetBattleEquipmentGrade(1);
        var window = Open<UIBattleItemSelectWindow>(it => it.selectedItems = [.. items.Take(3)]);
        var slots = CellsOf<UIBattleItemSelectSlot>(window);
        slots[1].OnClickChange();
        // The click before this only reports the request. The exchange is used up here, for the
        // slot at index 1.
        window.ChangeCount(1, -1);
        // There are three slots, so index 3 doesn't exist. The call must neither throw nor affect
        // another slot.
        window.ChangeCount(3, -1);
        window.Refresh();
        Assert.Equal([true, false, true], slots.Select(slot => slot.changeBtn.IsLit()));
        slots[2].OnClick_Slot();
        Assert.Equal([$"OnClick_BattleItemChangeSlot(1, {items[1].Id})", $"OnClick_BattleItemSelectSlot({items[2].Id})"], Reports);
        // Opening the window again gives each slot its one exchange back.
        window.OpenWindow();
        Assert.All(slots, slot => Assert.Equal("1", slot.refreshCountText.Text));
    }

    [Fact]
    public void Found_items_sound_like_a_reward() =>
        Assert.Equal("ui_reward", Open<UIBattleItemGetResultWindow>().Object.GetComponentInChildren<AudioSource>()!.Clip!.Name);

    [Fact]
    public void The_stage_shop_does_not_darken_the_screen_while_hidden_or_covered_by_a_dialog()
    {
        var window = Open<UIBattleStageShopWindow>(static _ => { });
        Assert.True(window.HasBlocker());
        // The sequence changes the flags singly and together, and in both directions, because the
        // blocker must end up right whatever its previous state was.
        foreach (var (isInFront, isAside) in new[] { (true, false), (false, false), (true, false), (true, true), (false, true), (true, true), (true, false) })
        {
            window.ShowInner(!isAside);
            window.EnableBlocker(isInFront);
            // Lets one second pass in small steps so that a fade can finish before the check.
            for (var i = 0; i < 20; i++) World.Step(0.05f);
            Assert.Equal(isInFront && !isAside, window.blocker.Alpha > 0.5f);
        }
    }

    /// <summary>The taller the window, the further the panel is from the lower edge.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(900, 1150)]
    public void The_stage_shop_can_be_hidden_completely(int width, int height)
    {
        Canvas.GetComponent<CanvasScaler>()!.Mode = ScaleMode.Expand;
        // The size is set before the window opens. In the tall case the panel has further to move
        // until it is out of view.
        World.Service<Screen>().Resize(width, height);
        var window = Open<UIBattleStageShopWindow>();
        window.OnClick_OnOffBtn();
        Wait(1);
        var panel = window.grid.Parent!;
        // Converts the panel's upper corner to world coordinates, and then to those of the window.
        // If it is below the window's lower edge, nothing of the panel remains visible.
        var top = Vector2.Transform(panel.Rect!.Max, panel.ToWorld);
        Assert.True(window.Object.ToLocal(top).Y < window.Object.Rect!.Min.Y);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void Refreshing_the_equipment_shop_costs_4_gold(int gold, bool expected)
    {
        Run["GetBattleGold"] = gold;
        Assert.Equal(expected, Open<UIBattleItemShopWindow>().refreshBtn.IsInteractable);
    }
}
