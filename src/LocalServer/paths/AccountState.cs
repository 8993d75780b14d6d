using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Creates the response with a player's account. Clients load it when they start and after a lost response.</summary>
internal static class AccountState
{
    public static GetAccountResponse Make(Call call, GetAccountRequest request)
    {
        var player = call.Player;
        if (!player.HasAccount) return new GetAccountResponse();
        Records.AddMissing(call);
        Battles.GiveBack(call);
        var answer = new GetAccountResponse { isExistAccount = true, account = player.Account, platformLinks = player.Identity.links };
        AddRoster(answer, player.Roster);
        AddGear(answer, player);
        AddSquads(answer, player.Squads);
        AddProgress(answer, player);
        AddLobby(answer, call);
        return answer;
    }

    private static void AddRoster(GetAccountResponse answer, Roster roster)
    {
        answer.characters = roster.characters;
        answer.characterDiceStatus = roster.diceStatus;
        answer.characterSkins = roster.skins;
        answer.characterStoryRewards = roster.storyRewards;
        answer.exclusiveWeapons = roster.weapons;
        answer.pets = roster.pets;
        answer.artifacts = roster.artifacts;
        answer.collectionReward = roster.collectionRewards;
    }

    private static void AddGear(GetAccountResponse answer, Player player)
    {
        answer.itemData = player.Pack.items;
        answer.inventoryRune = player.Gear.runes;
        answer.characterWeaponRune = player.Gear.sockets;
        answer.inventoryAccessories = player.Gear.accessories;
        answer.accessoryOptions = player.Gear.options;
        answer.characterAccessories = player.Gear.worn;
    }

    private static void AddSquads(GetAccountResponse answer, Squads squads)
    {
        answer.battleFormations = squads.members;
        answer.battleFormationArtifacts = squads.artifacts;
        answer.battleFormationPets = squads.pets;
        answer.masteryData = squads.mastery;
        answer.battlePresetNames = squads.names;
        answer.battleModePresets = squads.modePresets;
    }

    private static void AddProgress(GetAccountResponse answer, Player player)
    {
        answer.battleScenes = player.Progress.scenes;
        answer.stageRoundRewards = player.Progress.roundRewards;
        answer.stageBattleMissions = player.Progress.missions;
        answer.battleSceneStories = player.Progress.stories;
        answer.tutorialProgresses = player.Progress.tutorials;
        answer.infiniteTower = player.Modes.tower;
        answer.alchemistDungeon = player.Modes.alchemist;
        answer.alchemistDungeonBuffs = player.Modes.alchemistBuffs;
        answer.alchemistDungeonDrawnBuffs = player.Modes.alchemistOffers;
        answer.dispatchCharacters = player.Modes.dispatchCharacters;
    }

    private static void AddLobby(GetAccountResponse answer, Call call)
    {
        var player = call.Player;
        answer.quests = call.Quests.ToTell().quests;
        answer.eventAttendances = player.Tasks.eventAttendances;
        answer.advertisementRewards = player.Trade.adverts;
        answer.shopBuyCounts = player.Trade.buyCounts;
        answer.shopOutbreakProducts = player.Trade.outbreakProducts;
        answer.guild = GuildPaths.Card(call, call.Realm.Guilds.CardOf(player.Account.guildId));
    }
}
