using System.Numerics;
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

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

    public bool IsDuplicatedCharacter { get; set; }
    public bool IsSummonedCharacter { get; set; }
    public bool IsArtifactScarecrow { get; set; }

    /// <summary>Share of its team's best stats that a scarecrow takes.</summary>
    public float ArtifactScarecrowHpRate { get; set; }

    /// <summary>Nothing that controls it gets a hold on it for now.</summary>
    public bool IsForceImmune { get; set; }

    public bool IsImmuneCC => IsForceImmune || CharacterData?.ImmuneCC == 1;

    public void Step() => throw new NotImplementedException();
}
