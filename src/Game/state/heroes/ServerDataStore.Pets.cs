/*
 * Keeps the player's pets by did; SetPets also calls MakeTrialPets, while the other changes only
 * edit the list.
 */
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public List<ServerPetData> GetPets() => pets;

    public ServerPetData? GetPet(int petId) => pets.Find(one => one.did == petId);

    public void SetPets(List<ServerPetData> pets)
    {
        this.pets = pets;
        MakeTrialPets();
    }

    public void SetPet(ServerPetData? pet) => pets.Upsert(pet, static one => one.did);

    private void AddPetCards(int did, int count)
    {
        // A missing pet is added first, so its cards aren't lost.
        if (GetPet(did) is not { } pet) pets.Add(pet = new ServerPetData { did = did });
        pet.card += count;
    }

    public void ChangePets(List<ServerPetData> changed) => changed.ForEach(SetPet);
}
