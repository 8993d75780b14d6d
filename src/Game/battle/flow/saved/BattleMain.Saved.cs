using Engine;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Saves the run after nearly every change outside fights, so that it can continue after the program has ended.</summary>
public sealed partial class BattleMain
{
    /// <summary>Whether this run continues a saved run.</summary>
    private bool isSavedBattle;

    private UIBattleRouletteWindow? Roulette => windowController.GetWindowType<UIBattleRouletteWindow>();

    /// <summary>
    /// Whether the run is saved. Some modes are only saved until the first fight begins, so that the player doesn't lose the entry cost if the
    /// program ends before that.
    /// </summary>
    private bool IsKept => SceneType.IsSaveBattleType() || (IsRun && InterruptedRun.HasEntry && !SceneType.IsFoughtBySavedFormation());

    /// <summary>Saves the run, except during fights and tutorials about buying heroes, which start again from the last saved state.</summary>
    private void SaveBattleDataLocal()
    {
        if (!phase.IsSceneReady || phase.IsRunOver || Board.IsStartBattle() || IsBuyingTutorial || !IsKept) return;
        var stored = battleData.ToStored();
        stored.PetSkillInfos = Board.GetPetSkills(TeamType.Blue)
            .ConvertAll(static skill => new SavedPetSkillInfo { skillId = skill.GetSkillId(), usableCount = skill.UsableCountStage });
        if (windowController.IsOpenedWindow<UIBattleStageShopWindow>()) stored.stageShopProductInfos = shopProductInfos;
        if (windowController.IsOpenedWindow<UIBattleItemSelectWindow>())
            (stored.shopBattleItems, stored.changedShopBattleItems) = (ItemChoice!.selectedItems, ItemChoice.ChangedItems);
        StoreRoulette(stored);
        InterruptedRun.Keep(selectedSceneData.Id, stored, Board.Feats);
    }

    private void StoreRoulette(StoredBattleData stored)
    {
        if (Roulette is not { } roulette) return;
        stored.battleRoulettes = roulette.battleRoulettes;
        if (!windowController.IsOpenedWindow<UIBattleRouletteWindow>())
        {
            // Save the prizes on the next roulette wheel, so that restarting the program doesn't change them.
            if (!roulette.isRefreshData) stored.leftRouletteData = roulette.drawnRouletteData;
            return;
        }

        if (roulette.drawState == RouletteDrawState.Started) stored.selectedDrawnRouletteData = roulette.selectedRouletteData;
        if (roulette.drawState == RouletteDrawState.Ready) stored.drawnRouletteData = roulette.drawnRouletteData;
    }

    private void ResumeOrSaveRun()
    {
        if (InterruptedRun.TakeSavedRun(selectedSceneData.Id) is { } texts && ReadSavedRun(texts.Run) is { } stored) Resume(stored, texts.Feats);
        else SaveBattleDataLocal();
    }

    /// <summary>Reads the saved run. If it is corrupt, tells the player and returns null.</summary>
    private StoredBattleData? ReadSavedRun(string text)
    {
        string? fault;
        try
        {
            var run = GeneralJson.Read<StoredBattleData>(text);
            var rounds = CodeHelper.GetMaxRoundCount(selectedSceneData, Device.SelectedWorldDifficulty);
            fault = StoredRunCheck.FindFault(run, rounds, battleData.MaxSquadCapacity);
            if (fault == null) return run;
        }
        catch (System.Text.Json.JsonException error)
        {
            fault = error.Message;
        }

        Log.Error($"The stored battle run is damaged, and a new one begins: {Log.Escape(fault)}");
        // Open a window, because a toast could disappear before the loading screen does.
        windowController.OpenMessagePopup(Text("DamagedSavedBattleDesc"));
        return null;
    }

    private void Resume(StoredBattleData stored, string feats)
    {
        isSavedBattle = true;
        battleData.LoadSaveData(stored);
        // Runs saved by earlier versions have no feats.
        Board.Feats = GeneralJson.ReadIfSound<BattleFeats>(feats) ?? new();
        battleData.Failed = Board.IsRoundFail;
        SettleRound();
        SpawnGroundCharacters();
        foreach (var skill in Board.GetPetSkills(TeamType.Blue))
            if (stored.PetSkillInfos.Find(info => info.skillId == skill.GetSkillId()) is { } info) skill.SetForceUsableCountStage(info.usableCount);
        foreach (var hero in battleData.GetWaitingRoomCharacter()) CreateGroundCharacter(hero, isWaiting: true, isResetAllStatus: false);
        ReopenRewards(stored);
        WaitingWindow?.SetSaleLock(battleData.IsLockCharacterSale);
        RefreshWaitingPlayer();
    }

    /// <summary>Offers the rewards of the last round again if the player hasn't taken them yet.</summary>
    private void ReopenRewards(StoredBattleData stored)
    {
        if (stored.stageShopProductInfos.Count > 0) OpenStageShop(stored.stageShopProductInfos);
        if (stored.shopBattleItems.Count > 0) ReopenItemChoice(stored);
        Roulette?.battleRoulettes = stored.battleRoulettes;
        if (stored.leftRouletteData.Count > 0 && Roulette is { } left)
            (left.drawnRouletteData, left.isRefreshData) = (stored.leftRouletteData, false);
        if (stored.drawnRouletteData.Count > 0)
            windowController.OpenWindowType<UIBattleRouletteWindow>(
                roulette => (roulette.drawnRouletteData, roulette.isRefreshData) = (stored.drawnRouletteData, false));
        else if (stored.selectedDrawnRouletteData is { } prize)
        {
            OnDrawn_Roulette(prize);
            if (battleData.GetPlayRouletteCount() > 0) OnClick_OpenRouletteBtn();
        }
    }

    private void ReopenItemChoice(StoredBattleData stored)
    {
        OpenItemChoice(stored.shopBattleItems);
        foreach (var index in stored.changedShopBattleItems) ItemChoice?.ChangeCount(index, -1);
        ItemChoice?.Refresh();
    }
}
