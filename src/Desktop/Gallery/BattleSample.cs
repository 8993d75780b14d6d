using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Desktop.Gallery;

/// <summary>Two sides fight by the rules of the game, again and again, without a run around them: so that looks and balance can be judged.</summary>
internal sealed class BattleSample : Component, IStep
{
    private const string Folder = "Assets/Prefabs/";

    private static readonly SampleUnit[] Units =
    [
        new(5, TeamType.Blue, 3, 3, 3), new(1, TeamType.Blue, 3, 1, 2), new(12, TeamType.Blue, 1, 5), new(16, TeamType.Blue, 0, 2, 2),
        new(101, TeamType.Red, 9, 4, 2), new(103, TeamType.Red, 10, 1), new(105, TeamType.Red, 12, 3), new(201, TeamType.Red, 10, 3, 3),
    ];

    private readonly Camera camera = Camera.FindMain(World.Current)!;
    private BattleUI screen = null!;
    private SceneObject field = null!;

    private static BattleMapManager Board => BattleMapManager.Instance;

    protected override void OnCreate()
    {
        ClientDataStore.Instance.Load();
        BattleMapManager.Destroy();
        BattleObjectPool.Destroy();
        BattleIdIssuer.Destroy();
        field = Create("Battle/BattleField");
        foreach (var own in field.GetComponentsInChildren<Camera>()) own.Enabled = false;
        screen = Create("UI/BattleUI").GetComponent<BattleUI>()!;
        screen.SetCamera(camera, camera, camera);
        screen.SetBG("BG_Battle_Forest", "BG_Battle_Forest_Sub");
        BattleObjectPool.Instance.SetPoolParent(field.Find("poolObjectParent")!);
        Board.ProjectileParent = field.Find("projectileParent");
        Board.CreateDamageFloaterPool(screen.battleUIParent, camera, camera);
        Board.OnClearStage = () => this.Invoke(nameof(Begin), 3);
        Board.OnFailStage = _ => this.Invoke(nameof(Begin), 3);
        Begin();
    }

    protected override void OnDestroy()
    {
        field.Destroy();
        screen.Object.Destroy();
    }

    public void Step() => Board.Update();

    public void Begin()
    {
        Board.RemoveAllBattlePlayers();
        Board.ReadyToBattle();
        field.GetComponentInChildren<PathGrid>()!.Scan();
        foreach (var one in Units) Board.AddPlayer(Make(one));
        this.Invoke(nameof(Fight), 1);
    }

    public void Fight() => Board.StartBattle();

    private BattlePlayer Make(SampleUnit one) => CharacterFactory.Instance.CreateCharacter(new CharacterCreateInfo
    {
        characterId = one.Character,
        teamType = one.Team,
        battleGrade = one.Grade,
        level = 10,
        characterGrowthTargetType = one.Team == TeamType.Blue ? CharacterGrowthTargetType.Ally : CharacterGrowthTargetType.Monster,
        spawnPosition = new Vector3(one.Column - 6.5f, one.Row - 3, 0),
        spawnPosXZ = new GridPos(one.Column, one.Row),
        state = IdleState.Instance,
        scale = 1,
        parent = field.Find("characterParent"),
        uiParent = screen.battleUIParent,
        uiCamera = camera,
        characterCamera = camera,
    })!;

    private SceneObject Create(string name) => World.Service<Templates>().Create(Folder + name + ContentKeys.Template)!;
}

/// <param name="Character">Heroes from 1, monsters from 101, bosses from 201.</param>
internal sealed record SampleUnit(int Character, TeamType Team, int Column, int Row, int Grade = 1);
