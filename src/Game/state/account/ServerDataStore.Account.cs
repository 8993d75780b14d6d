/*
 * Keeps the player's account record and fills the store from a full account response.
 * SetAccountResponse hands one response to SetAccount and then to the Take methods, which assign
 * most lists without copying them, so the store and the response share them. SetAccount also runs
 * for the account inside a single change, through Apply. The level isn't stored but computed from
 * the account's exp.
 */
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
        // Read the old level before the account is replaced, because GetAccountLevel uses the
        // current one.
        var level = GetAccountLevel();
        // Going from level 4 to 6 stores 4. A later account at level 6 leaves that 4 in place,
        // since the level hasn't risen again.
        if (level < ClientDataStore.Instance.GetAccountLevel(account.exp)) prevAccountLevel = level;
        this.account = account;
    }

    public int GetAccountLevel() => ClientDataStore.Instance.GetAccountLevel(account.exp);

    /// <summary>
    /// Changes the shared account object in place, so whoever holds the result of GetAccount sees
    /// the new name too.
    /// </summary>
    public void ChangeNickname(string nickname) => account.nickName = nickname;

    public void ChangeProfilePortraitId(int portraitId) => account.profilePortraitId = portraitId;

    public void SetAccountTitleId(int titleId) => account.accountTitleId = titleId;

    /// <summary>
    /// Replaces all data that the response contains. Load the tables first, because the account level and other values depend on them.
    /// </summary>
    public void SetAccountResponse(GetAccountResponse response)
    {
        // Sets the expiry only if there is none yet, so a repeated response doesn't postpone it.
        windowDataExpires ??= CodeHelper.GetNextInitTime();
        SetAccount(response.account);
        TakeHeroes(response);
        TakeGear(response);
        TakeProgress(response);
        TakeLobby(response);
    }

    /// <summary>
    /// Assigned lists replace the old ones completely, so heroes' records missing from the response
    /// disappear from them.
    /// </summary>
    private void TakeHeroes(GetAccountResponse response)
    {
        SetCharacters(response.characters);
        characterSkins = response.characterSkins;
        characterDiceStatus = response.characterDiceStatus;
        characterStoryRewards = response.characterStoryRewards;
        SetPets(response.pets);
        SetMastery(response.masteryData);
        battleSquad = response.battleFormations;
        battleFormationArtifacts = response.battleFormationArtifacts;
        battleFormationPets = response.battleFormationPets;
        battlePresetNames = response.battlePresetNames;
        battleModePresets = response.battleModePresets;
        dispatchCharacters = response.dispatchCharacters;
    }

    /// <summary>
    /// Later changes insert or replace runes and accessories by uid directly in these lists.
    /// </summary>
    private void TakeGear(GetAccountResponse response)
    {
        SetArtifact(response.artifacts);
        items = response.itemData;
        exclusiveWeapons = response.exclusiveWeapons;
        inventoryRune = response.inventoryRune;
        characterWeaponRunes = response.characterWeaponRune;
        inventoryAccessories = response.inventoryAccessories;
        accessoryOptions = response.accessoryOptions;
        characterAccessories = response.characterAccessories;
    }

    private void TakeProgress(GetAccountResponse response)
    {
        battleScenes = response.battleScenes;
        stageRoundRewards = response.stageRoundRewards;
        stageBattleMissions = response.stageBattleMissions;
        battleSceneStories = response.battleSceneStories;
        SetInfiniteTower(response.infiniteTower);
        SetAlchemistDungeon(response.alchemistDungeon);
        alchemistDungeonBuffs = response.alchemistDungeonBuffs;
        alchemistDungeonDrawnBuffs = response.alchemistDungeonDrawnBuffs;
    }

    private void TakeLobby(GetAccountResponse response)
    {
        quests = response.quests;
        advertisementRewards = response.advertisementRewards;
        tutorialProgresses = response.tutorialProgresses;
        shopBuyCounts = response.shopBuyCounts;
        shopOutbreakProducts = response.shopOutbreakProducts;
        eventAttendances = response.eventAttendances;
        collectingBookReward = response.collectionReward;
        // Unlike a null account, a null guild is taken over and clears the previous one.
        guild = response.guild;
        platformLinks = response.platformLinks;
    }
}
