using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>What a hero gains by its grade.</summary>
public sealed class CharacterGradeApplier
{
    public List<ChangeStatusInfo> GetChangeStatusInfos(ClientCharacterGradeAbility row) => throw new NotImplementedException();
}
