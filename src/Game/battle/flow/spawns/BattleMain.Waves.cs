using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Selects the wave of enemies for a round, and calculates its strength.</summary>
public sealed partial class BattleMain
{
    private const float Hell4Factor = 1.5f;

    /// <summary>Returns the first wave in the layout that matches the round and the player's choices, such as the difficulty.</summary>
    private BattleSpawn? FindWave()
    {
        var round = battleData.GetCurrentRound();
        return SceneType switch
        {
            SceneType.Stage => FindStageWave(round),
            SceneType.DailyDungeon => battleSpawns.Find(spawn => spawn.round == round && spawn.difficulty == Data.SelectedStageDifficulty),
            SceneType.AlchemistDungeon => battleSpawns.Find(spawn => spawn.round == round && spawn.alchemistNodeId == Device.SelectedAlchemistNodeId),
            SceneType.TrialDungeon => battleSpawns.Find(spawn => spawn.round == round && spawn.trialStageId == Device.SelectedTrialStageId),
            _ => battleSpawns.Find(spawn => spawn.round == round),
        };
    }

    private BattleSpawn? FindStageWave(int round)
    {
        var ofShortRun = IsShortRun() ? battleSpawns.Find(spawn => spawn.round == round && spawn.is10Round) : null;
        return ofShortRun ?? battleSpawns.Find(spawn => spawn.round == round && !spawn.is10Round);
    }

    /// <summary>Whether this is a stage with ten rounds instead of twenty. The selected difficulty determines the number of rounds.</summary>
    private bool IsShortRun() => SceneType == SceneType.Stage && !selectedSceneData.IsTutorialScene()
        && CodeHelper.GetMaxRoundCount(selectedSceneData, Device.SelectedWorldDifficulty) == GameFixedConfig.SHORT_STAGE_ROUND;

    private int GetWaveLevelBonus() => SceneType switch
    {
        SceneType.Stage => GetStageLevelBonus(),
        SceneType.EventBossDungeon => GetEventLevelBonus("EventBossDungeonDifficultyIncreaseValue"),
        SceneType.EventHeroDungeon => GetEventLevelBonus("EventHeroDungeonDifficultyIncreaseValue"),
        SceneType.EventScarecrowDungeon => GetEventLevelBonus("EventScarecrowDungeonDifficultyIncreaseValue"),
        SceneType.AlchemistDungeon =>
            Data.GetAlchemistNodeData(Device.SelectedAlchemistNodeId, Device.SelectedAlchemistDifficultyType)?.MonsterLevel ?? 0,
        _ => 0,
    };

    /// <summary>Returns how many levels are added to the enemies of a stage. In the tutorial battle, this is 0.</summary>
    private int GetStageLevelBonus()
    {
        if (selectedSceneData.IsTutorialScene()) return 0;
        var difficulty = Device.SelectedWorldDifficulty;
        if (Data.GetStageDifficultyLevel(difficulty) is { } row)
            return row.IncreasingLevel + row.IncreasingStageLevel * (selectedSceneData.Id - 1);
        var bonus = Data.GetGameConfigValueInt("StageLevelDifficultyIncreaseValue") * (difficulty - 1);
        return difficulty == (int)WorldDifficulty.Hell4 ? (int)(bonus * Hell4Factor) : bonus;
    }

    private static int GetEventLevelBonus(string key) =>
        Data.GetGameConfigValueInt(key) * (Device.SelectedEventBossDungeonDifficulty - 1);
}
