/*
 * Sets up a real battle board without the game's battle scene and keeps it running. OnCreate
 * builds the field, path grid, screen and pools, and then calls Begin, which places the units and
 * leads to Fight and CastPetSkill through timed calls. Winning or losing calls Begin again, which
 * closes the circle. The board, the object pool and the id issuer are shared by the whole program,
 * so they are reset before use.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.UI;

namespace Karvex.Desktop.Gallery;

/// <summary>
/// A sample battle that restarts endlessly, so that developers can judge how battles look. There are no rounds and no shop.
/// </summary>
internal sealed class BattleSample : Component, IStep
{
    private const string ScreenKey = "Assets/Prefabs/UI/BattleUI" + ContentKeys.Template;
    private const int PetId = 1;

    /// <summary>The units of the battle: eight in each team, as in a crowded battle of the game.</summary>
    private static readonly SampleUnit[] Units =
    [
        new(5, TeamType.Blue, 3, 3, 3), new(1, TeamType.Blue, 3, 1, 2), new(12, TeamType.Blue, 1, 5), new(16, TeamType.Blue, 0, 2, 2),
        new(2, TeamType.Blue, 3, 4, 2), new(6, TeamType.Blue, 3, 6, 3), new(10, TeamType.Blue, 2, 0), new(20, TeamType.Blue, 1, 3),
        new(101, TeamType.Red, 9, 4, 2), new(103, TeamType.Red, 10, 1), new(107, TeamType.Red, 10, 2), new(202, TeamType.Red, 10, 4, 3),
        new(102, TeamType.Red, 9, 6), new(104, TeamType.Red, 11, 5, 2), new(105, TeamType.Red, 9, 0), new(106, TeamType.Red, 12, 2),
    ];

    /// <summary>
    /// Found while the component is constructed, so the scene needs its main camera before this
    /// component is added.
    /// </summary>
    private readonly Camera camera = Camera.FindMain(World.Current)!;
    private BattleUI screen = null!;
    private SceneObject field = null!;
    private PathGrid grid = null!;

    private static BattleMapManager Board => BattleMapManager.Instance;

    protected override void OnCreate()
    {
        ClientDataStore.Instance.Load();
        // Clears what an earlier battle left in the shared objects, since the sample is created
        // anew with each reload of its template. This must come before the board and pool are set
        // up below.
        BattleMapManager.Destroy();
        BattleObjectPool.Destroy();
        BattleIdIssuer.Destroy();
        field = new("field");
        grid = field.AddComponent<PathGrid>(it => (it.Width, it.Depth) = (GameFixedConfig.ASTAR_NODE_WIDTH, GameFixedConfig.ASTAR_NODE_HEIGHT));
        screen = World.Service<Templates>().Create(ScreenKey)!.GetComponent<BattleUI>()!;
        screen.SetCamera(camera, camera, camera);
        screen.SetBG("BG_Battle_Forest", "BG_Battle_Forest_Sub");
        BattleObjectPool.Instance.SetPoolParent(new("pool", field));
        Board.ProjectileParent = new("projectiles", field);
        Board.CreateDamageFloaterPool(screen.battleUIParent, camera, camera);
        // Either result starts the next battle after three seconds, which leaves the end of the
        // fight visible.
        Board.OnClearStage = () => this.Invoke(nameof(Begin), 3);
        Board.OnFailStage = _ => this.Invoke(nameof(Begin), 3);
        // The pet is added once, outside Begin, which runs again for each battle.
        AddPet();
        Begin();
    }

    protected override void OnDestroy()
    {
        // The field and the screen are created without this object as their parent, so they must
        // be destroyed here. The pool and the projectiles lie under the field and go with it.
        field.Destroy();
        screen.Object.Destroy();
    }

    public void Step()
    {
        screen.FitView();
        Board.Update();
    }

    /// <summary>
    /// The old units must leave before the new ones are made, and the grid is scanned in between,
    /// while the field holds neither. The fight starts a second later, and the pet's skill follows
    /// five seconds after that.
    /// </summary>
    public void Begin()
    {
        Board.RemoveAllBattlePlayers();
        Board.ReadyToBattle();
        grid.Scan();
        foreach (var one in Units) Board.AddPlayer(Make(one));
        this.Invoke(nameof(Fight), 1);
    }

    public void Fight()
    {
        Board.StartBattle();
        this.Invoke(nameof(CastPetSkill), 5);
    }

    public void CastPetSkill()
    {
        // The cast is shown only if the board accepts it. The display is looked up beneath this
        // object, not in the battle screen, so the sample's template must contain it.
        if (Board.TryCastPetSKill(PetId)) Object.GetComponentInChildren<UIGuardianSkillCast>()!.ShowGuardianSkillCast(PetId);
    }

    private void AddPet() => Board.AddPet(CharacterFactory.Instance.CreatePet(new PetCreateInfo
    {
        did = PetId,
        grade = 1,
        spineName = ClientDataStore.Instance.GetPetData(PetId)!.SpineName,
        teamType = TeamType.Blue,
        scale = 1,
        spawnPosition = screen.petSpawnPos.Position,
        parent = field,
    }));

    private BattlePlayer Make(SampleUnit one)
    {
        var unit = CharacterFactory.Instance.CreateCharacter(Describe(one))!;
        // Attached to each new unit, because every battle makes its units afresh. The toast
        // manager must also lie in the sample's template.
        unit.onStartSkill += (character, skill, _) => Object.GetComponentInChildren<UISkillCastToastManager>()!.ShowSkillCastSlot(character, skill);
        return unit;
    }

    /// <summary>
    /// The position in the world and the grid cell come from the same column and row and must
    /// agree. Column 3 gives x = -3.5 and column 10 gives 3.5, so the teams face each other across
    /// x = 0, and row 3 gives y = 0.
    /// </summary>
    private CharacterCreateInfo Describe(SampleUnit one) => new()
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
        parent = field,
        uiParent = screen.battleUIParent,
        uiCamera = camera,
        characterCamera = camera,
    };
}

/// <param name="Character">The character id. Heroes start at 1, monsters at 101, bosses at 201.</param>
internal sealed record SampleUnit(int Character, TeamType Team, int Column, int Row, int Grade = 1);
