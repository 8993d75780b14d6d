using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Tests.Battle;

/// <summary>The base class for tests of a run: a new run with a squad of eight heroes, the game's own tables and an empty board.</summary>
public abstract class RunTests
{
    protected RunTests()
    {
        World = new World(new WorldOptions { FixedStep = 0.1f, Seed = 1, Library = SharedContent.Library });
        ClientDataStore.Instance.Load();
        var heroIds = Enumerable.Range(1, 8).ToList();
        ServerDataStore.Instance.SetCharacters(heroIds.ConvertAll(id => new ServerCharacterData { characterId = id, level = 1, grade = 1 }));
        ServerDataStore.Instance.SetBattleFormation(heroIds.ConvertAll(
            id => new ServerBattleSquad { presetId = 1, formationId = id, characterId = id }));
        BattleMapManager.Instance.SetSceneType(SceneType.Stage);
        Run.Init(new(StartGold, 0));
    }

    protected const int StartGold = 100;

    protected World World { get; }

    protected BattleData Run { get; } = new();

    protected BattleCharacterData AddHero(int heroId, int grade = 1) =>
        Run.AddBattleCharacter(ServerDataStore.Instance.GetCharacter(heroId), grade, out _)!;

    /// <summary>Moves a hero from the bench to a cell. Returns the key of the error message, or an empty text if the hero has moved.</summary>
    protected string Place(BattleCharacterData hero, int cell)
    {
        Run.ChangeWaitingToBattleGround(hero.waitingPositionIndex, cell, out _, out _, out var refusal);
        return hero.groundPositionIndex == cell ? "" : refusal;
    }
}
