/*
 * Draws the shop's offers, sells them and applies what they give. SelectRandomStageShopProduct
 * filters the products of a grade, draws some, and hands them to OpenStageShop, which keeps them
 * in shopProductInfos and opens the window with them. A purchase finds its offer there by id, then
 * takes the gold, grants the product, marks the offer as sold and saves. A random grade increase
 * finishes later: it adds a star to PendingRewards, which delayed calls spend while the window's
 * content is hidden. GivePendingRewards also calls GiveStars, so leftover stars get another chance
 * on the preparation screen.
 */
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles the shop that opens after some rounds and has up to three offers.</summary>
public sealed partial class BattleMain
{
    private const int FreeRefreshesOfProduct = 3;

    /// <summary>Seconds of game time for which the shop is hidden before and after a hero gains a grade, because it would cover the hero.</summary>
    private const float ShowOfRandomGrade = 1;

    /// <summary>
    /// Look offers up by id, not by position: ids are assigned before empty offers are removed. If
    /// slot 1 of three is empty, ids 0 and 2 remain.
    /// </summary>
    private List<StageShopProductInfo> shopProductInfos = [];

    public void OnClick_BuyStageShopProduct(int id)
    {
        // An unknown id or a sold offer doesn't match the pattern, so a repeated tap can't charge
        // twice.
        if (shopProductInfos.Find(info => info.id == id) is { isSold: false } offer) BuyStageShopProductProcess(offer, isFree: false);
    }

    private void SelectRandomStageShopProduct(int battleItemGrade)
    {
        SetTutorialEvent(TutorialStartEventType.FirstBattleItemShop);
        var candidates = Data.GetStageShopProducts(StageShopCategory.Normal, battleItemGrade).FindAll(IsUseful);
        var products = DrawProducts(candidates);
        // During the tutorial, the grade 1 ticket takes the first slot without adding an offer.
        // With a maximum of three, a draw of A, B, C becomes ticket, A, B, and a draw of A,
        // ticket, B becomes ticket, A, B.
        if (IsTutorialProgress(TutorialStartEventType.FirstBattleItemShop)
            && candidates.Find(static row => row is { EProductType: StageShopProductType.SummonTicket, ItemGrade: 1 }) is { } tutorial)
            products = [tutorial, .. products.Where(product => product != tutorial).Take(GameFixedConfig.MAX_STAGE_SHOP_PRODUCT_COUNT - 1)];
        // Random equipment is chosen here, once per offer, so the item stored in the offer is the
        // one that Grant later adds.
        OpenStageShop([.. products.Select(static (product, slot) =>
            new StageShopProductInfo { id = slot, product = product, item = GetBattleItemProductInfo(product) })]);
        SaveBattleDataLocal();
    }

    private void OpenStageShop(List<StageShopProductInfo> offers)
    {
        shopProductInfos = offers = offers.FindAll(static offer => !IsEmpty(offer));
        windowController.OpenWindowType<UIBattleStageShopWindow>(window => window.productInfos = offers);
    }

    /// <summary>Whether the offer would give an item that isn't in the tables.</summary>
    private static bool IsEmpty(StageShopProductInfo offer) => offer is
    {
        // Both conditions must hold, because products such as LifeCount have no item by design and
        // must stay in the shop.
        item: null,
        product.EProductType: StageShopProductType.SummonTicket or StageShopProductType.GradeTicket or StageShopProductType.BattleEquipment,
    };

    private bool IsUseful(ClientStageShopProduct product) => product.EProductType switch
    {
        StageShopProductType.SummonTicket or StageShopProductType.GradeTicket or StageShopProductType.RandomIncreaseGrade
            or StageShopProductType.FreeRefreshCharacter => battleData.IsExistSummonCharacter(),
        StageShopProductType.ExpandSquadCapacity => battleData.CanExpandSquadNoCost(),
        StageShopProductType.PetSkillCount => Board.GetPet(TeamType.Blue).Count > 0,
        _ => true,
    };

    /// <summary>Chooses random offers. In the mode with double gold, the shop only sells equipment, at twice the price.</summary>
    private List<ClientStageShopProduct> DrawProducts(List<ClientStageShopProduct> candidates)
    {
        var equipment = candidates.FindAll(static row => row.EProductType == StageShopProductType.BattleEquipment);
        // Without any equipment to sell, the double gold mode falls back to the normal draw.
        if (SceneType != SceneType.Stage || battleData.BattleMode != StageBattleMode.TwoXMode || equipment.Count == 0)
            return CodeHelper.DrawItem(candidates, GameFixedConfig.MAX_STAGE_SHOP_PRODUCT_COUNT, false);
        return CodeHelper.DrawItem(equipment, GameFixedConfig.MAX_STAGE_SHOP_PRODUCT_COUNT, true).ConvertAll(row =>
        {
            // The price is set on a copy. Otherwise, if equipment[0] were drawn first at 100, it
            // would become 200 and the next offer would cost 400.
            var offer = CodeHelper.CloneJson(row);
            offer.Gold = 2 * equipment[0].Gold;
            return offer;
        });
    }

    /// <summary>Returns the item that a product gives, or null if there is none. Equipment is chosen at random.</summary>
    private static ClientBattleItem? GetBattleItemProductInfo(ClientStageShopProduct product) => product.EProductType switch
    {
        StageShopProductType.SummonTicket => Data.GetBattleItem(BattleItemType.SummonTicket, product.ItemGrade),
        StageShopProductType.GradeTicket => Data.GetBattleItem(BattleItemType.GradeTicket, product.ItemGrade),
        StageShopProductType.BattleEquipment => CodeHelper.RandomSelectList(Data.GetBattleEquipmentGrade(product.ItemGrade)),
        _ => null,
    };

    private void BuyStageShopProductProcess(StageShopProductInfo productInfo, bool isFree)
    {
        // This must come before the payment, because Grant relies on tickets and equipment having
        // an item.
        if (IsEmpty(productInfo)) return;
        var price = isFree ? 0 : battleData.PriceInStageShop(productInfo.product);
        if (battleData.BattleGold < price)
        {
            ShowErrorToastMessage("Error_Message_Not_Enough_Gold");
            return;
        }

        battleData.ChangeBattleGold(-price);
        Grant(productInfo);
        productInfo.isSold = true;
        // Saved only after payment and grant, so that the saved state contains both.
        SaveBattleDataLocal();
        windowController.RefreshWindow();
    }

    /// <summary>
    /// Only applies the product's effect. Payment, the sold mark and saving are left to the caller.
    /// </summary>
    private void Grant(StageShopProductInfo productInfo)
    {
        switch (productInfo.product.EProductType)
        {
            case StageShopProductType.SummonTicket or StageShopProductType.GradeTicket or StageShopProductType.BattleEquipment:
                battleData.AddBattleItem(productInfo.item!.Id);
                break;
            case StageShopProductType.ExpandSquadCapacity: battleData.IncreaseSquadCapacity(); break;
            case StageShopProductType.FreeRefreshCharacter: battleData.ChangeFreeRefreshCharacterCount(FreeRefreshesOfProduct); break;
            case StageShopProductType.LifeCount: battleData.ChangeLifeCount(1); break;
            case StageShopProductType.PetSkillCount: Board.IncreasePetSkillCount(1); break;
            case StageShopProductType.RandomIncreaseGrade:
                // The star is counted at once, so the save after the purchase already includes it,
                // even if the run is interrupted before the delayed call.
                battleData.PendingRewards.stars++;
                windowController.GetWindowType<UIBattleStageShopWindow>()?.ShowInner(false);
                CallLater(nameof(DelayRandomIncreaseCharacterGrade), ShowOfRandomGrade);
                break;
        }
    }

    private void DelayRandomIncreaseCharacterGrade()
    {
        // Spends earlier leftover stars too, not just the one bought. The next call is scheduled
        // even if no hero could be raised, so the shop reappears about 2 seconds after the
        // purchase.
        GiveStars();
        CallLater(nameof(DelayRandomIncreaseCharacterGrade2), ShowOfRandomGrade);
    }

    /// <summary>Uses each star to raise the grade of a random hero. Keeps stars that no hero can use yet.</summary>
    private void GiveStars()
    {
        while (battleData.PendingRewards.stars > 0 && battleData.GetUpgradableCharacters(0).Count > 0) GiveStar();
    }

    /// <summary>
    /// Needs at least one star and one upgradable hero, which GiveStars checks before each call.
    /// </summary>
    private void GiveStar()
    {
        battleData.PendingRewards.stars--;
        var raised = battleData.RandomIncreaseCharacterGrade();
        if (battleData.BattleCharacters.Find(hero => hero.uid == raised) is { } lucky)
            windowController.OpenToastMessage(string.Format(Text("GainsStar"), Text(Data.GetCharacterData(lucky.characterData.characterId)?.NameKey)));
        ResetAllPlayerStatus();
        windowController.RefreshWindow();
        SaveBattleDataLocal();
    }

    private void DelayRandomIncreaseCharacterGrade2()
    {
        windowController.GetWindowType<UIBattleStageShopWindow>()?.ShowInner(true);
        // Ignore taps for a moment, so that the player doesn't close the shop by accident when its exit button reappears.
        World.Service<CanvasInput>().Rest();
    }
}
