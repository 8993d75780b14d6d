using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    public void AddPet(BattlePlayer pet) => throw new NotImplementedException();

    public List<BattlePlayer> GetPet(TeamType teamType) => throw new NotImplementedException();

    public void ClearPets() => throw new NotImplementedException();

    public bool TryCastPetSKill(int petId) => throw new NotImplementedException();

    public bool TryCastPetSKill(TeamType teamType) => throw new NotImplementedException();

    public void IncreasePetSkillCount(int count) => throw new NotImplementedException();

    public List<Skill> GetPetSkills(TeamType teamType) => throw new NotImplementedException();

    /// <summary>A hidden unit that casts the skills of its side's artifacts.</summary>
    public void AddMapSkillDummyPlayer(BattlePlayer unit) => throw new NotImplementedException();

    public BattlePlayer? GetMapSkillDummyPlayer(TeamType teamType) => throw new NotImplementedException();
}
