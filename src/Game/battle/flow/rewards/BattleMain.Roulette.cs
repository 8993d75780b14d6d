/*
 * Opens the roulette, charges for its turns and hands out what was drawn. A turn takes two calls:
 * OnClick_RouletteWheelStart takes the gold and one turn, and OnDrawn_Roulette later applies the
 * prize. Both save the battle, so the payment is stored before the prize is known.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles the costs and prizes of the roulette. <see cref="UIBattleRouletteWindow"/> contains the wheel itself.</summary>
public sealed partial class BattleMain
{
    public void OnClick_OpenRouletteBtn()
    {
        if (Refuse(isPossible: true, reason: "")) return;
        windowController.OpenWindowType<UIBattleRouletteWindow>();
        SaveBattleDataLocal();
    }

    public void OnClick_RouletteWheelStart(int drawnIndex)
    {
        windowController.OnClick_TutorialFocusTarget();
        var cost = new Prices(Data).RouletteTurn;
        // Gold and turn are taken together or not at all. Gold equal to the cost is enough and
        // leaves 0.
        if (battleData.BattleGold >= cost)
        {
            battleData.ChangeBattleGold(-cost);
            battleData.ChangeRouletteCount(-1);
        }

        SaveBattleDataLocal();
    }

    /// <summary>
    /// The window is looked up only when the player confirms, not when the question is asked.
    /// </summary>
    public void OnClick_LeaveRoulette() => Confirm("LeaveRouletteDesc", () => windowController.CloseWindow(Roulette!));

    public void OnDrawn_Roulette(ClientBattleRoulette battleRoulette)
    {
        SetTutorialEvent(TutorialStartEventType.FirstBattleRouletteResult);
        switch (battleRoulette.EItemType)
        {
            case BattleRouletteItemType.CharacterStatus:
                Board.AddRouletteChangeStatus(new()
                {
                    statType = battleRoulette.EStatusType,
                    statValue = battleRoulette.StatusValue,
                    changeStatusType = battleRoulette.EChangeStatusType,
                });
                break;
            // If no product has this id, the case doesn't match and no prize is given, but the
            // refresh and the save below still run.
            case BattleRouletteItemType.StageShopProduct when Data.GetStageShopProduct(battleRoulette.ItemId) is { } product:
                var item = GetBattleItemProductInfo(product);
                // The product is handed over as in a purchase, but isFree is set because the turn
                // has already been paid for. The item is null for products that don't contain one.
                BuyStageShopProductProcess(new() { product = product, item = item }, isFree: true);
                // Name the item, because the wheel doesn't show which one it is.
                if (item != null) windowController.OpenToastMessage(string.Format(Text("IsInBag"), Text(item.NameKey)));
                break;
            case BattleRouletteItemType.BattleGold: battleData.ChangeBattleGold(battleRoulette.Count); break;
        }

        windowController.RefreshWindow();
        ResetAllPlayerStatus();
        // Saves last, so that the saved battle includes the prize.
        SaveBattleDataLocal();
    }
}
