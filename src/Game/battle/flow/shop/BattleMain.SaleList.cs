using System.Numerics;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Buying heroes.</summary>
public sealed partial class BattleMain
{
    /// <summary>Where the sale slot of a hero just bought lies, by uid: it flies from there to its place.</summary>
    private readonly Dictionary<int, Vector3> purchasedPlayers = [];

    public void OnClick_SaleSlot(int index, Vector3 pos)
    {
        if (Board.IsStartBattle()) return;
        PurchaseCharacterProcess(index, pos);
        RefreshAfterPurchase();
    }

    /// <summary>One after the other, until one cannot be bought.</summary>
    public void OnClick_BuyAllCharacter()
    {
        var next = battleData.NextOnSale();
        if (Refuse(next >= 0, WhyNobodyIsOnSale)) return;
        while (next >= 0 && PurchaseCharacterProcess(next, Vector3.Zero)) next = battleData.NextOnSale();
        RefreshAfterPurchase();
    }

    private string WhyNobodyIsOnSale => !battleData.IsExistSummonCharacter() ? "NobodyLeftToBuy"
        : !SceneType.IsBattleRoundType() ? "NothingOnSaleBeforeRefresh"
        : battleData.IsLockCharacterSale ? "NothingOnSaleBehindLock" : "NothingOnSale";

    public void OnClick_RefreshSaleCharacters()
    {
        var reason = battleData.IsExistSummonCharacter() ? NotEnoughGold : "NobodyLeftToBuy";
        if (Refuse(battleData.CanRefreshSaleCharacter(), reason, needsFirstRound: true)) return;
        battleData.RefreshSaleCharacters(false);
        WaitingWindow?.Refresh();
        SaveBattleDataLocal();
        Restart(nameof(TeachBuyer), PauseOfBuyer);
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
        Restart(nameof(TeachBuyer), PauseOfBuyer);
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
        // An interrupted first fight begins again without a lesson, and who could merge with this hero may have been sold there.
        if (MustMerge && battleData.GetAutoPromotion() == null) windowController.OnClick_TutorialFocusTarget(TutorialUIEvent.BattleCharacterDrag);
        return true;
    }

    /// <summary>A hero that has joined the bench goes on to the ground when there is a place for it. Who stays although there seems to be one
    /// is told why, unless a lesson is about to tell.</summary>
    private void PlaceByItself(BattleCharacterData hero)
    {
        var cell = battleData.GetAutoPlaceableBattleGroundIndex(hero.characterData.characterId);
        if (cell >= 0) MoveWaitingCharacterToBattleGround(hero.waitingPositionIndex, cell, isAutoPlace: true);
        else if (!battleData.IsSquadFull && TutorialWindow is not { IsOpened: true }) ShowErrorToastMessage(BattleData.TooManyCopies);
    }

    /// <summary>The text about copies tells how many there may be.</summary>
    private void ShowErrorToastMessage(string errorMsg)
    {
        if (errorMsg.Length > 0) windowController.OpenToastMessage(string.Format(Text(errorMsg), battleData.MaxCopiesOnGround));
    }
}
