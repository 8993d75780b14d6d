using Karvex.Data;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public int PrevAccountLevel => prevAccountLevel;

    public ServerAccount GetAccount() => account;

    /// <summary>
    /// Replaces the account and, if its level has risen, remembers the previous level. Does nothing if the account is null.
    /// </summary>
    public void SetAccount(ServerAccount? account)
    {
        if (account == null) return;
        var level = GetAccountLevel();
        if (level < ClientDataStore.Instance.GetAccountLevel(account.exp)) prevAccountLevel = level;
        this.account = account;
    }

    public int GetAccountLevel() => ClientDataStore.Instance.GetAccountLevel(account.exp);

    public void ChangeNickname(string nickname) => account.nickName = nickname;

    public void ChangeProfilePortraitId(int portraitId) => account.profilePortraitId = portraitId;

    public void SetAccountTitleId(int titleId) => account.accountTitleId = titleId;

    /// <summary>
    /// Replaces all data that the response contains. Load the tables first, because the account level and other values depend on them.
    /// </summary>
    public void SetAccountResponse(GetAccountResponse answer)
    {
        windowDataExpires ??= CodeHelper.GetNextInitTime();
        SetAccount(answer.account);
        TakeHeroes(answer);
        TakeGear(answer);
        TakeProgress(answer);
        TakeLobby(answer);
    }

    private void TakeHeroes(GetAccountResponse answer)
    {
        SetCharacters(answer.characters);
        characterSkins = answer.characterSkins;
        characterDiceStatus = answer.characterDiceStatus;
        characterStoryRewards = answer.characterStoryRewards;
        SetPets(answer.pets);
        SetMastery(answer.masteryData);
        battleSquad = answer.battleFormations;
        battleFormationArtifacts = answer.battleFormationArtifacts;
        battleFormationPets = answer.battleFormationPets;
        battlePresetNames = answer.battlePresetNames;
        battleModePresets = answer.battleModePresets;
        dispatchCharacters = answer.dispatchCharacters;
    }

    private void TakeGear(GetAccountResponse answer)
    {
        SetArtifact(answer.artifacts);
        items = answer.itemData;
        exclusiveWeapons = answer.exclusiveWeapons;
        inventoryRune = answer.inventoryRune;
        characterWeaponRunes = answer.characterWeaponRune;
        inventoryAccessories = answer.inventoryAccessories;
        accessoryOptions = answer.accessoryOptions;
        characterAccessories = answer.characterAccessories;
    }

    private void TakeProgress(GetAccountResponse answer)
    {
        battleScenes = answer.battleScenes;
        stageRoundRewards = answer.stageRoundRewards;
        stageBattleMissions = answer.stageBattleMissions;
        battleSceneStories = answer.battleSceneStories;
        SetInfiniteTower(answer.infiniteTower);
        SetAlchemistDungeon(answer.alchemistDungeon);
        alchemistDungeonBuffs = answer.alchemistDungeonBuffs;
        alchemistDungeonDrawnBuffs = answer.alchemistDungeonDrawnBuffs;
    }

    private void TakeLobby(GetAccountResponse answer)
    {
        quests = answer.quests;
        advertisementRewards = answer.advertisementRewards;
        tutorialProgresses = answer.tutorialProgresses;
        shopBuyCounts = answer.shopBuyCounts;
        shopOutbreakProducts = answer.shopOutbreakProducts;
        eventAttendances = answer.eventAttendances;
        collectingBookReward = answer.collectionReward;
        guild = answer.guild;
        platformLinks = answer.platformLinks;
    }
}
