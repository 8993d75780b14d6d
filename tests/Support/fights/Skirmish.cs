using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Tests.Battle;

/// <summary>Two teams of real units on a real board, with the game's own tables and skeletons but without a window.</summary>
public class Skirmish
{
    private const int FirstMonster = 100;
    private readonly SceneObject units;

    public Skirmish(long seed = 1, float step = 1 / 60f)
    {
        World = new(new WorldOptions { FixedStep = step, ThrowFaults = true, Seed = seed, Library = SharedContent.Library });
        GameTemplates.Connect(World);
        ClientDataStore.Instance.Load();
        // Create the board before all units, so that it is updated first, as in a battle.
        new SceneObject("board").AddComponent<BoardSteps>();
        new SceneObject("grid").AddComponent<PathGrid>(it => (it.Width, it.Depth) = (14, 7));
        BattleObjectPool.Instance.SetPoolParent(new SceneObject("pool"));
        Board.ProjectileParent = new SceneObject("projectiles");
        units = new SceneObject("units");
    }

    public World World { get; }

    public static BattleMapManager Board => BattleMapManager.Instance;

    /// <summary>The ids of all heroes that players can own.</summary>
    public static int[] Heroes =>
        [.. ClientDataStore.Instance.GetCharacterDataAll().Where(static row => row.Drawable == 1).Select(static row => row.Id)];

    public BattlePlayer Add(int characterId, TeamType team, int x, int z, int level = 1, int battleGrade = 1)
    {
        var unit = CharacterFactory.Instance.CreateCharacter(new()
        {
            characterId = characterId,
            teamType = team,
            state = IdleState.Instance,
            spawnPosition = World.Scenes.FindComponent<PathGrid>()!.NodeAt(x, z)!.Position,
            spawnPosXZ = new(x, z),
            parent = units,
            uiParent = units,
            scale = 1,
            battleGrade = battleGrade,
            level = level,
            characterGrowthTargetType = characterId < FirstMonster ? CharacterGrowthTargetType.Ally : CharacterGrowthTargetType.Monster,
        })!;
        Board.AddPlayer(unit);
        return unit;
    }

    public void AddPet(TeamType team, int petId) => Board.AddPet(CharacterFactory.Instance.CreatePet(new()
    {
        did = petId, parent = units, characterParent = units, uiParent = units, spineName = $"pet_{petId:00}", scale = 1, teamType = team,
    }));

    /// <summary>Runs the fight for the given number of seconds of game time, frame by frame as in a battle.</summary>
    public void Run(float seconds)
    {
        for (var end = World.Clock.Time + seconds; World.Clock.Time < end;) Step();
    }

    public void Step() => World.Step(0);

    /// <summary>Resets the board to the state in which a new battle finds it.</summary>
    public void Clear()
    {
        Board.ReadyToBattle();
        Board.RemoveAllBattlePlayers();
        BattleObjectPool.Instance.ReturnAllObject();
        BattleIdIssuer.Instance.ClearAll();
        World.Scenes.FindComponent<PathGrid>()!.Scan();
    }

    private sealed class BoardSteps : Component, IStep
    {
        public void Step() => Board.Update();
    }
}
