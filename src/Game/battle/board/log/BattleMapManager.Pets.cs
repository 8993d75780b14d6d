using Karvex.Battle;

namespace Karvex.Global;

/// <summary>Manages the units that only cast skills: pets, and one hidden unit per side for the skills of artifacts.</summary>
public sealed partial class BattleMapManager
{
    private readonly List<BattlePlayer> pets = [];
    private readonly List<BattlePlayer> mapSkillDummyPlayers = [];

    /// <summary>Whether a pet has been ordered to cast its skill, even if the cast wasn't possible.</summary>
    public bool IsUsePetSkill => Feats.hasCalledGuardian;

    public void AddPet(BattlePlayer pet) => pets.Add(pet);

    public List<BattlePlayer> GetPet(TeamType teamType) => pets.FindAll(pet => pet.TeamType == teamType);

    public void ClearPets()
    {
        foreach (var pet in pets) pet.Object.Destroy();
        pets.Clear();
    }

    public bool TryCastPetSKill(int petId) => TryCast(pets.Find(pet => pet.DId == petId));

    public bool TryCastPetSKill(TeamType teamType) => TryCast(pets.Find(pet => pet.TeamType == teamType));

    public void IncreasePetSkillCount(int count)
    {
        foreach (var pet in pets)
            foreach (var skill in pet.GetSkills()) skill.IncreaseUsableCountStage(count);
    }

    public List<Skill> GetPetSkills(TeamType teamType) => [.. GetPet(teamType).SelectMany(static pet => pet.GetSkills())];

    public void AddMapSkillDummyPlayer(BattlePlayer unit) => mapSkillDummyPlayers.Add(unit);

    public BattlePlayer? GetMapSkillDummyPlayer(TeamType teamType) => mapSkillDummyPlayers.Find(unit => unit.TeamType == teamType);

    private bool TryCast(BattlePlayer? pet)
    {
        if (!IsStartBattle() || pet == null) return false;
        Feats.hasCalledGuardian = true;
        return pet.ForceCastSkill() != null;
    }
}
