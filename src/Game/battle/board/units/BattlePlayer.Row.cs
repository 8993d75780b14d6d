using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>What its design row says.</summary>
public sealed partial class BattlePlayer
{
    public bool IsFixedType() => throw new NotImplementedException();

    public bool IsBoss() => throw new NotImplementedException();

    public int GetCharacterId() => throw new NotImplementedException();

    public ServerCharacterData? GetServerCharacter() => throw new NotImplementedException();

    public AttackRangeType GetAttackRangeType() => throw new NotImplementedException();

    public int GetAttackRange() => throw new NotImplementedException();

    public string GetNormalAttackProjectileName() => throw new NotImplementedException();

    public string GetHitEffectName() => throw new NotImplementedException();

    public string GetHitSoundName() => throw new NotImplementedException();
}
