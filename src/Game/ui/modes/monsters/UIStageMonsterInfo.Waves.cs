using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Reads the enemies of the scene from the same waves that the battle uses.</summary>
public sealed partial class UIStageMonsterInfo
{
    /// <summary>The ids of the monsters to show, without bosses and duplicates, in the order of the waves.</summary>
    private readonly List<int> monsterIds = [];

    /// <summary>The id of the boss, or 0 if there is none.</summary>
    private int bossId;

    private void UpdateMonsterIds(ClientBattleScene scene)
    {
        monsterIds.Clear();
        bossId = 0;
        var layout = BattleSpawn.CreateLayout(scene, Object);
        if (layout == null) return;
        foreach (var wave in layout.GetComponentsInChildren<BattleSpawn>(includeHidden: true))
            if (IsAhead(wave, scene.ESceneType)) AddMonsters(wave, scene);
        layout.Destroy();
    }

    /// <summary>Whether to show the wave's monsters. In the alchemist's dungeon and in trials, only the selected battle's waves are shown.</summary>
    private static bool IsAhead(BattleSpawn wave, SceneType type) => type switch
    {
        SceneType.AlchemistDungeon => wave.alchemistNodeId == ClientLocalDataStore.Instance.SelectedAlchemistNodeId,
        SceneType.TrialDungeon => wave.trialStageId == ClientLocalDataStore.Instance.SelectedTrialStageId,
        _ => true,
    };

    private void AddMonsters(BattleSpawn wave, ClientBattleScene scene)
    {
        foreach (var monster in wave.Object.GetComponentsInChildren<BattleSpawnPlayer>(includeHidden: true))
            if (monster.characterId == scene.BossId || dataStore.GetCharacterData(monster.characterId) is { IsBoss: 1 }) bossId = monster.characterId;
            else if (scene.MonsterIdList.Contains(monster.characterId) && !monsterIds.Contains(monster.characterId))
                monsterIds.Add(monster.characterId);
    }
}
