using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>What its design row and its stats say about how it fights.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>A thing rather than a fighter: no AI, no status effects.</summary>
    public bool IsFixedType() => CharacterData?.IsFixedType == 1;

    public bool IsBoss() => CharacterData?.IsBoss == 1;

    public int GetCharacterId() => CharacterData?.Id ?? CreateInfo.characterId;

    public ServerCharacterData? GetServerCharacter() => CreateInfo.serverCharacterData;

    public AttackRangeType GetAttackRangeType() => CharacterData?.EAttackRangeType ?? AttackRangeType.Cross;

    /// <summary>Cells.</summary>
    public int GetAttackRange() => (int)GetActualStatusValue(CharacterStatusType.AttackDistance);

    public string GetNormalAttackProjectileName() => CharacterData?.NormalProjectile ?? "";

    public string GetHitEffectName() => CharacterData?.HitEffectName ?? "";

    public string GetHitSoundName() => CharacterData?.HitSoundName ?? "";
}
