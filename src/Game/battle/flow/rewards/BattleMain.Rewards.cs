using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Gives the rewards of a round: first gold, then any other reward on the preparation screen.</summary>
public sealed partial class BattleMain
{
    private const float TotalWarGoldRate = 1.5f;

    private void OpenReward(ClientStageRound round)
    {
        // Close the options window, because it pauses game time and would delay the reward.
        Close<UIBattleOptionWindow>();
        switch (round.ERoundType)
        {
            case StageRoundType.RandomItem: TakeDroppedItem(); break;
            case StageRoundType.NormalShop: SelectRandomStageShopProduct(round.BattleItemGrade); break;
            case StageRoundType.SelectItem: OpenSelectItemShop(round.BattleItemGrade); break;
            case StageRoundType.Roulette:
                OnClick_OpenRouletteBtn();
                SetTutorialEvent(TutorialStartEventType.FirstBattleRoulette);
                SaveBattleDataLocal();
                break;
        }
    }

    /// <summary>Gives the player one dropped item, regardless of how many were dropped.</summary>
    private void TakeDroppedItem()
    {
        if (Data.GetBattleItem(battleData.PendingRewards.droppedItemId) is not { } item) return;
        battleData.AddBattleItem(item.Id);
        WaitingWindow?.Refresh();
        windowController.OpenWindowType<UIBattleItemGetResultWindow>(window => window.selectedItems = [item]);
    }

    private int GetRoundClearGold() =>
        Data.GetStageRound(SceneType, battleData.GetCurrentRound(), IsShortRun()) is { } round ? InMode(round.RewardGold) : 0;

    /// <summary>Returns the gold that the player receives for a lost round. In stages, the amount depends on the difficulty.</summary>
    private int GetFailGold()
    {
        if (SceneType == SceneType.Stage && !selectedSceneData.IsTutorialScene()
            && Data.GetBattleSceneInfo(SceneType, Device.SelectedWorldDifficulty) is { } info) return info.FailGold;
        return SceneType is SceneType.EventHeroDungeon or SceneType.AlchemistDungeon
            ? 2 * GameFixedConfig.STAGE_ROUND_FAIL_GOLD
            : InMode(GameFixedConfig.STAGE_ROUND_FAIL_GOLD);
    }

    private int InMode(int gold) => battleData.BattleMode switch
    {
        StageBattleMode.TwoXMode => 2 * gold,
        StageBattleMode.TotalWarMode => (int)(gold * TotalWarGoldRate),
        _ => gold,
    };
}
