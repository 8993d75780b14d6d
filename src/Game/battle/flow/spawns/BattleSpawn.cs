using Engine;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>A wave of enemies, which are its child objects. The fields define the round, difficulty, floor or room of the wave.</summary>
public sealed class BattleSpawn : Component
{
    public int worldDifficulty;

    /// <summary>The difficulty of a daily dungeon.</summary>
    public int difficulty;

    public int round;

    /// <summary>The floor of the infinite tower.</summary>
    public int floor;

    public int alchemistNodeId;
    public int trialStageId;

    /// <summary>Whether the wave is for runs of ten rounds instead of twenty.</summary>
    public bool is10Round;

    /// <summary>Creates the layout that contains all waves of a scene. Returns null if there is no template for it.</summary>
    public static SceneObject? CreateLayout(ClientBattleScene scene, SceneObject parent) =>
        ResourceLoader.Instantiate($"Assets/Prefabs/Battle/{scene.SpawnName}{ContentKeys.Template}", parent);
}
