using Engine;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>One wave of enemies, which are the units below it. The battle looks for the first wave whose fields fit.</summary>
public sealed class BattleSpawn : Component
{
    public int worldDifficulty;

    /// <summary>Of a daily dungeon.</summary>
    public int difficulty;

    public int round;

    /// <summary>Of the infinite tower.</summary>
    public int floor;

    public int alchemistNodeId;
    public int trialStageId;

    /// <summary>For runs of ten rounds in place of twenty.</summary>
    public bool is10Round;

    /// <summary>All waves of a scene. Nothing without such a template.</summary>
    public static SceneObject? CreateLayout(ClientBattleScene scene, SceneObject parent) =>
        ResourceLoader.Instantiate($"Assets/Prefabs/Battle/{scene.SpawnName}{ContentKeys.Template}", parent);
}
