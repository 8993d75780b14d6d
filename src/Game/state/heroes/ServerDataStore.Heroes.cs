using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public List<ServerCharacterData> GetCharacters() => characters;

    public ServerCharacterData? GetCharacter(int characterId) => characters.Find(one => one.characterId == characterId);

    /// <summary>
    /// Replaces all heroes, including the copies that the trial dungeon lends to the player. Changing a single hero doesn't update these copies.
    /// </summary>
    public void SetCharacters(List<ServerCharacterData> characters)
    {
        this.characters = characters;
        MakeTrialCharacters();
    }

    /// <summary>Adds or replaces heroes after a summon. The response may only contain the heroes that have changed.</summary>
    public void MergeCharacters(List<ServerCharacterData> touched)
    {
        var merged = new List<ServerCharacterData>(characters);
        merged.UpsertAll(touched, static one => one.characterId);
        SetCharacters(merged);
    }

    public void SetCharacter(ServerCharacterData? character) => characters.Upsert(character, static one => one.characterId);

    public void ChangeCharacterSkin(int characterId, int skinId)
    {
        if (GetCharacter(characterId) is { } character) character.skinId = skinId;
    }

    public void SetCharacterSkins(List<ServerCharacterSkin> skins) => characterSkins = skins;

    public List<ServerCharacterSkin> GetCharacterSkin(int characterId) => characterSkins.FindAll(one => one.characterId == characterId);

    public ServerCharacterStoryReward? GetCharacterStoryReward(int characterId, int grade) =>
        characterStoryRewards.Find(one => one.characterId == characterId && one.grade == grade);

    public void SetCharacterStoryRewards(List<ServerCharacterStoryReward> rewards) => characterStoryRewards = rewards;

    /// <summary>Adds a claimed reward, unless the list already contains it.</summary>
    public void SetCharacterStoryReward(ServerCharacterStoryReward? reward)
    {
        if (reward != null && GetCharacterStoryReward(reward.characterId, reward.grade) == null) characterStoryRewards.Add(reward);
    }
}
