using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>Simple properties of the unit, mostly from its table row.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Whether the unit is an object and not a fighter. Such a unit has no AI and no status effects.</summary>
    public bool IsFixedType() => CharacterData?.IsFixedType == 1;

    public bool IsBoss() => CharacterData?.IsBoss == 1;

    public int GetCharacterId() => CharacterData?.Id ?? CreateInfo.characterId;

    public ServerCharacterData? GetServerCharacter() => CreateInfo.serverCharacterData;

    public AttackRangeType GetAttackRangeType() => CharacterData?.EAttackRangeType ?? AttackRangeType.Cross;

    /// <summary>Returns the attack range in cells.</summary>
    public int GetAttackRange() => (int)GetActualStatusValue(CharacterStatusType.AttackDistance);

    public string GetNormalAttackProjectileName() => CharacterData?.NormalProjectile ?? "";

    public string GetHitEffectName() => CharacterData?.HitEffectName ?? "";

    public string GetHitSoundName() => CharacterData?.HitSoundName ?? "";
}
