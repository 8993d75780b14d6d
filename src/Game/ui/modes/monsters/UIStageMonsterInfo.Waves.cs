using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Finds the enemies where the battle finds them: in the scene's waves.</summary>
public sealed partial class UIStageMonsterInfo
{
    /// <summary>The common ones, each once, in the order of the waves: neither the boss nor who leads a round before him.</summary>
    private readonly List<int> monsterIds = [];

    /// <summary>0 for none.</summary>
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

    /// <summary>Some scenes hold the waves of many battles.</summary>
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
