using Karvex.Battle;
using Karvex.Data.Client;

namespace Karvex.UI.Window;

/// <summary>Reads the monsters of each floor from the same waves that the battle uses.</summary>
public sealed partial class UIInfiniteTowerWindow
{
    /// <summary>The ids of the monsters, by floor.</summary>
    private readonly Dictionary<int, List<int>> spawnMonsterInfos = [];

    private void FindMonsters(ClientBattleScene scene)
    {
        var layout = BattleSpawn.CreateLayout(scene, Object);
        if (layout == null) return;
        foreach (var wave in layout.GetComponentsInChildren<BattleSpawn>(includeHidden: true))
            spawnMonsterInfos[wave.floor] =
                [.. wave.Object.GetComponentsInChildren<BattleSpawnPlayer>(includeHidden: true).Select(monster => monster.characterId)];
        layout.Destroy();
    }
}
