using Engine;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>One fighting unit on the board: a hero, an enemy, a summoned or doubled one, a pet or a scarecrow.</summary>
[Needs(typeof(LerpPathFollower))]
public sealed partial class BattlePlayer : Component, IStep, ILateStep
{
    /// <summary>In cells.</summary>
    private const float DropHeight = 0.5f;

    private IAttackBehaviour? attackBehaviour;
    private AudioSource hitAudioSource = null!;
    private AudioSource attackAudioSource = null!;

    /// <summary>Battle id, which addresses the unit's messages.</summary>
    public new int Id { get; set; }

    /// <summary>Design id of a pet, else 0.</summary>
    public int DId { get; set; }

    public TeamType TeamType { get; set; } = TeamType.Blue;

    public ClientCharacterData? CharacterData { get; set; }

    public PlayerState PlayerState { get; set; }

    /// <summary>Whether it stands on the bench.</summary>
    public bool IsWaitPlayer { get; set; } = true;

    /// <summary>The cell it was placed on.</summary>
    public GridPos SpawnPosXZ { get; set; } = GridPos.None;

    /// <summary>The cell it occupies, kept by the board.</summary>
    public NodeBattleInfo? LastOccupiedNode { get; set; }

    public GridPos LastOccupiedNodePos => LastOccupiedNode is { node: var node } ? new(node.X, node.Z) : GridPos.None;

    /// <summary>What it was made from.</summary>
    public CharacterCreateInfo CreateInfo { get; private set; } = new();

    public PetCreateInfo? PetCreateInfo { get; set; }

    public bool IsPetCharacter => PetCreateInfo != null;

    public bool IsDuplicatedCharacter { get; set; }
    public bool IsSummonedCharacter { get; set; }

    /// <summary>It leaves after the fight.</summary>
    public bool IsPassing => IsDuplicatedCharacter || IsSummonedCharacter;

    public bool IsArtifactScarecrow { get; set; }

    /// <summary>Share of its team's best stats that a scarecrow takes.</summary>
    public float ArtifactScarecrowHpRate { get; set; }

    /// <summary>Nothing that controls it gets a hold on it for now.</summary>
    public bool IsForceImmune { get; set; }

    public bool IsImmuneCC => IsForceImmune || CharacterData?.ImmuneCC == 1;

    private static BattleMapManager Board => BattleMapManager.Instance;

    /// <summary>Takes over what the factory has to say, before the first stats are built.</summary>
    public void Init(CharacterCreateInfo createInfo)
    {
        CreateInfo = createInfo;
        BattleGrade = createInfo.battleGrade;
        SpawnPosXZ = createInfo.spawnPosXZ;
        HearStatus();
        animController.SetSortLayerName(SortingLayer.Character);
        animController.SetSortOrder(FirstSortOrder);
        if (CharacterData is { } row)
        {
            animController.SetAttackNameList(row.AttackAnimNameList);
            attackBehaviour = AttackBehaviourFactory.Instance.Create(row.GetAttackType());
            bodyCollider.Size = new(row.ColliderSizeX, row.ColliderSizeY);
        }

        onKillEnemy += GainMpForKill;
        skeletonEffector.Play(Gesture.Drop, new(0, DropHeight), createInfo.secondsToDrop);
        if (createInfo.secondsToDrop > 0) CallLater(nameof(ShowArrival), createInfo.secondsToDrop);
        else ShowArrival();
    }

    public void Step()
    {
        UpdateSpineSorting();
        skeletonEffector.Step();
        CarryBrow();
        if (GetCurrentState() is KnockbackJumpState) knockBackJumpUpdater.Update();
        if (PlayerState != PlayerState.Play || !Board.IsStartBattle()) return;
        if (!IsFixedType()) statusEffectController.Update();
        // Poison may have killed it.
        if (!IsDied()) skillController.Update();
    }

    /// <summary>A skeleton that has just been shown moves from the next frame on: turned earlier, its blows would lose one each time.</summary>
    public void LateStep() => Spin();

    protected override void OnCreate()
    {
        fsm.Owner = this;
        fsm.SetGlobalState(GlobalState.Instance);
        simpleMove = new(this);
        knockBackJumpUpdater = new(this);
        animController.onChangeAnimDirection = OnChangeAnimDirection;
        hitAudioSource = Object.AddComponent<AudioSource>();
        attackAudioSource = Object.AddComponent<AudioSource>();
        TakeFollower();
        TakeTween();
    }
}
