using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

public sealed class CharacterFactory : Singleton<CharacterFactory>
{
    private CharacterFactory() { }

    /// <summary>None for an unknown character.</summary>
    public BattlePlayer? CreateCharacter(CharacterCreateInfo info) => throw new NotImplementedException();

    public BattlePlayer CreatePet(PetCreateInfo info) => throw new NotImplementedException();
}
