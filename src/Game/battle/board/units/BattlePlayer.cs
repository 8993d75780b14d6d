using Engine;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>A unit in a battle: a hero, an enemy, a summoned or duplicated unit, a pet or a scarecrow.</summary>
[Needs(typeof(LerpPathFollower))]
public sealed partial class BattlePlayer : Component, IStep, ILateStep
{
    /// <summary>The height from which the unit drops onto the board, in cells.</summary>
    private const float DropHeight = 0.5f;

    private IAttackBehaviour? attackBehaviour;
    private AudioSource hitAudioSource = null!;
    private AudioSource attackAudioSource = null!;

    /// <summary>The unit's id in this battle. Messages use it to identify the sender and the receiver.</summary>
    public new int Id { get; set; }

    /// <summary>The table id of a pet, or 0.</summary>
    public int DId { get; set; }

    public TeamType TeamType { get; set; } = TeamType.Blue;

    public ClientCharacterData? CharacterData { get; set; }

    public PlayerState PlayerState { get; set; }

    /// <summary>Whether the unit is off the board, for example on the bench.</summary>
    public bool IsWaitPlayer { get; set; } = true;

    /// <summary>The cell that the unit was placed on. <see cref="GridPos.None"/> on the bench, and for enemies outside duels.</summary>
    /// <remarks>Meaningless for duplicated and summoned units, because they usually copy the value of another unit.</remarks>
    public GridPos SpawnPosXZ { get; set; } = GridPos.None;

    /// <summary>The cell that the unit occupies. Set by the board.</summary>
    public NodeBattleInfo? LastOccupiedNode { get; set; }

    public GridPos LastOccupiedNodePos => LastOccupiedNode is { node: var node } ? new(node.X, node.Z) : GridPos.None;

    /// <summary>The data that the unit was created from.</summary>
    public CharacterCreateInfo CreateInfo { get; private set; } = new();

    public PetCreateInfo? PetCreateInfo { get; set; }

    public bool IsPetCharacter => PetCreateInfo != null;

    public bool IsDuplicatedCharacter { get; set; }
    public bool IsSummonedCharacter { get; set; }

    /// <summary>Whether the unit is removed after the fight, because it was duplicated or summoned.</summary>
    public bool IsTemporary => IsDuplicatedCharacter || IsSummonedCharacter;

    public bool IsArtifactScarecrow { get; set; }

    /// <summary>The HP and defences of a scarecrow, relative to the highest values in its team.</summary>
    public float ArtifactScarecrowHpRate { get; set; }

    /// <summary>Whether a skill currently makes the unit immune to crowd control.</summary>
    public bool IsForceImmune { get; set; }

    public bool IsImmuneCC => IsForceImmune || CharacterData?.ImmuneCC == 1;

    private static BattleMapManager Board => BattleMapManager.Instance;

    /// <summary>Initialises the unit with the data from the factory. Must be called before the stats are first built.</summary>
    public void Init(CharacterCreateInfo createInfo)
    {
        CreateInfo = createInfo;
        BattleGrade = createInfo.battleGrade;
        SpawnPosXZ = createInfo.spawnPosXZ;
        SubscribeToStatus();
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
        // Check whether the unit is dead, because a status effect such as poison may just have killed it.
        if (!IsDied()) skillController.Update();
    }

    /// <summary>Turns a spinning unit. Must run after the animations, because turning swaps the skeleton and could skip a hit.</summary>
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
