using System.Numerics;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Handles the purchase of heroes.</summary>
public sealed partial class BattleMain
{
    /// <summary>The positions from which trails fly to newly bought heroes, by the hero's uid.</summary>
    private readonly Dictionary<int, Vector3> purchasedPlayers = [];

    public void OnClick_SaleSlot(int index, Vector3 pos)
    {
        if (Board.IsStartBattle()) return;
        PurchaseCharacterProcess(index, pos);
        RefreshAfterPurchase();
    }

    /// <summary>Buys the heroes one after the other, until one of them can't be bought.</summary>
    public void OnClick_BuyAllCharacter()
    {
        var next = battleData.NextOnSale();
        if (Refuse(next >= 0, EmptySaleReason)) return;
        while (next >= 0 && PurchaseCharacterProcess(next, Vector3.Zero)) next = battleData.NextOnSale();
        RefreshAfterPurchase();
    }

    private string EmptySaleReason => !battleData.IsExistSummonCharacter() ? "NobodyLeftToBuy"
        : !SceneType.IsBattleRoundType() ? "NothingOnSaleBeforeRefresh"
        : battleData.IsLockCharacterSale ? "NothingOnSaleBehindLock" : "NothingOnSale";

    public void OnClick_RefreshSaleCharacters()
    {
        var reason = battleData.IsExistSummonCharacter() ? NotEnoughGold : "NobodyLeftToBuy";
        if (Refuse(battleData.CanRefreshSaleCharacter(), reason, needsFirstRound: true)) return;
        battleData.RefreshSaleCharacters(false);
        WaitingWindow?.Refresh();
        SaveBattleDataLocal();
        Restart(nameof(StartTutorialAfterBuying), PauseOfBuyer);
    }

    public void OnChange_CharacterSaleLock(bool isSaleLock)
    {
        battleData.IsLockCharacterSale = isSaleLock;
        SaveBattleDataLocal();
    }

    private void OnChangedBattleGold() => WaitingWindow?.Refresh();

    private void RefreshAfterPurchase()
    {
        GiveStars();
        ResetAllPlayerStatus();
        RefreshWaitingPlayer();
        windowController.RefreshWindow();
        Restart(nameof(StartTutorialAfterBuying), PauseOfBuyer);
    }

    private bool PurchaseCharacterProcess(int index, Vector3 touchPos)
    {
        if (battleData.PurchaseCharacter(index, out var errorMsg) is not { } hero)
        {
            ShowErrorToastMessage(errorMsg);
            return false;
        }

        CreateGroundCharacter(hero, isWaiting: true, isResetAllStatus: false);
        purchasedPlayers.TryAdd(hero.uid, touchPos);
        if (!IsTutorialProgress(TutorialStartEventType.FirstBattle1) || battleData.GetBattleGroundCharacter().Count == 0) PlaceByItself(hero);
        windowController.OnClick_TutorialFocusTarget();
        // If no heroes can merge, skip the merge that the tutorial requires. This can happen after a restart of the battle.
        if (MustMerge && battleData.GetAutoPromotion() == null) windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.BattleCharacterDrag);
        return true;
    }

    /// <summary>
    /// Moves a new hero from the bench to the board if possible. Tells the player if the board already has too many copies of this hero.
    /// </summary>
    private void PlaceByItself(BattleCharacterData hero)
    {
        var cell = battleData.GetAutoPlaceableBattleGroundIndex(hero.characterData.characterId);
        if (cell >= 0) MoveWaitingCharacterToBattleGround(hero.waitingPositionIndex, cell, isAutoPlace: true);
        else if (!battleData.IsSquadFull && TutorialWindow is not { IsOpened: true }) ShowErrorToastMessage(BattleData.TooManyCopies);
    }

    /// <summary>Shows an error message. If there are too many copies of a hero, the message contains the allowed number.</summary>
    private void ShowErrorToastMessage(string errorMsg)
    {
        if (errorMsg.Length > 0) windowController.OpenToastMessage(string.Format(Text(errorMsg), battleData.MaxCopiesOnGround));
    }
}
