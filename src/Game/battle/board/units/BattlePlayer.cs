using System.Numerics;
using Engine;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>One fighting unit on the board: a hero, an enemy, a summoned or doubled one, a pet or a scarecrow.</summary>
public sealed partial class BattlePlayer : Component, IStep
{
    private PlayerState playerState;

    /// <summary>Battle id, which addresses the unit's messages.</summary>
    public new int Id { get; set; }

    /// <summary>Design id of a pet, else 0.</summary>
    public int DId { get; set; }

    public TeamType TeamType { get; set; } = TeamType.Blue;

    public ClientCharacterData? CharacterData { get; set; }

    public PlayerState PlayerState { get => playerState; set => playerState = value; }

    /// <summary>On the bench.</summary>
    public bool IsWaitPlayer { get; set; } = true;

    /// <summary>The cell it was placed on.</summary>
    public GridPos SpawnPosXZ { get; set; } = GridPos.None;

    /// <summary>The cell it occupies, kept by the board.</summary>
    public NodeBattleInfo? LastOccupiedNode { get; set; }

    public GridPos LastOccupiedNodePos { get; set; } = GridPos.None;

    /// <summary>What it was made from.</summary>
    public CharacterCreateInfo CreateInfo { get; private set; } = new();

    public PetCreateInfo? PetCreateInfo { get; set; }

    public bool IsPetCharacter => PetCreateInfo != null;

    public bool IsDuplicatedCharacter { get; set; }
    public bool IsSummonedCharacter { get; set; }
    public bool IsArtifactScarecrow { get; set; }

    /// <summary>Share of its team's best stats that a scarecrow takes.</summary>
    public float ArtifactScarecrowHpRate { get; set; }

    /// <summary>Nothing that controls it gets a hold on it for now.</summary>
    public bool IsForceImmune { get; set; }

    public bool IsImmuneCC => IsForceImmune || CharacterData?.ImmuneCC == 1;

    /// <summary>Takes over what the factory has to say, before the first stats are built.</summary>
    public void Init(CharacterCreateInfo createInfo) => throw new NotImplementedException();

    public void Step() => throw new NotImplementedException();
}
