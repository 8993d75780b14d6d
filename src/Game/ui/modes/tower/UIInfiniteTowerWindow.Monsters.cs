using Karvex.Battle;

namespace Karvex.UI.Window;

/// <summary>Who waits on each floor: the battle's own waves tell.</summary>
public sealed partial class UIInfiniteTowerWindow
{
    private const string Waves = "Assets/Prefabs/Battle/BattleInfiniteTower_Spawn.prefab";

    /// <summary>Monsters by floor.</summary>
    private readonly Dictionary<int, List<int>> spawnMonsterInfos = [];

    private void FindMonsters()
    {
        var layout = World.Service<Engine.Templates>().Create(Waves, Object);
        if (layout == null) return;
        foreach (var wave in layout.GetComponentsInChildren<BattleSpawn>(includeHidden: true))
            spawnMonsterInfos[wave.floor] =
                [.. wave.Object.GetComponentsInChildren<BattleSpawnPlayer>(includeHidden: true).Select(monster => monster.characterId)];
        layout.Destroy();
    }
}
