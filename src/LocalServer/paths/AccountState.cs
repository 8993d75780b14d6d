/*
 * Builds the full account snapshot that a client loads. Make stops early for a player without an
 * account. Otherwise it first runs two steps on the player's stored state, then passes one
 * response object through the private Add methods, which fill it section by section from the
 * roster, gear, squads, progress and lobby data. The Add methods write to different fields, so
 * their order among themselves doesn't matter, but they must come after those two steps.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Creates the response with a player's account. Clients load it after signing in, and when their data may be outdated.</summary>
internal static class AccountState
{
    public static GetAccountResponse Make(Call call, GetAccountRequest request)
    {
        var player = call.Player;
        // The empty response leaves isExistAccount at false, which tells the client that there is
        // no account yet. Returning here also keeps the steps below from running on a player
        // without one.
        if (!player.HasAccount) return new GetAccountResponse();
        // This call and the next one run before the response is filled, so that whatever they
        // change in the player's data is part of this snapshot. If they ran later, the client
        // could get values from before the change.
        Records.AddMissing(call);
        Battles.GiveBack(call);
        var response = new GetAccountResponse { isExistAccount = true, account = player.Account, platformLinks = player.Identity.links };
        AddRoster(response, player.Roster);
        AddGear(response, player);
        AddSquads(response, player.Squads);
        AddProgress(response, player);
        AddLobby(response, call);
        return response;
    }

    private static void AddRoster(GetAccountResponse response, Roster roster)
    {
        response.characters = roster.characters;
        response.characterDiceStatus = roster.diceStatus;
        response.characterSkins = roster.skins;
        response.characterStoryRewards = roster.storyRewards;
        response.exclusiveWeapons = roster.weapons;
        response.pets = roster.pets;
        response.artifacts = roster.artifacts;
        response.collectionReward = roster.collectionRewards;
    }

    private static void AddGear(GetAccountResponse response, Player player)
    {
        response.itemData = player.Pack.items;
        response.inventoryRune = player.Gear.runes;
        response.characterWeaponRune = player.Gear.sockets;
        response.inventoryAccessories = player.Gear.accessories;
        response.accessoryOptions = player.Gear.options;
        response.characterAccessories = player.Gear.worn;
    }

    private static void AddSquads(GetAccountResponse response, Squads squads)
    {
        response.battleFormations = squads.members;
        response.battleFormationArtifacts = squads.artifacts;
        response.battleFormationPets = squads.pets;
        response.masteryData = squads.mastery;
        response.battlePresetNames = squads.names;
        response.battleModePresets = squads.modePresets;
    }

    private static void AddProgress(GetAccountResponse response, Player player)
    {
        response.battleScenes = player.Progress.scenes;
        response.stageRoundRewards = player.Progress.roundRewards;
        response.stageBattleMissions = player.Progress.missions;
        response.battleSceneStories = player.Progress.stories;
        response.tutorialProgresses = player.Progress.tutorials;
        response.infiniteTower = player.Modes.tower;
        response.alchemistDungeon = player.Modes.alchemist;
        response.alchemistDungeonBuffs = player.Modes.alchemistBuffs;
        response.alchemistDungeonDrawnBuffs = player.Modes.alchemistOffers;
        response.dispatchCharacters = player.Modes.dispatchCharacters;
    }

    /// <summary>
    /// Takes the whole call instead of the player, because the quests come from the call and the
    /// guild from the realm.
    /// </summary>
    private static void AddLobby(GetAccountResponse response, Call call)
    {
        var player = call.Player;
        response.quests = call.Quests.ToTell().quests;
        response.eventAttendances = player.Tasks.eventAttendances;
        response.advertisementRewards = player.Trade.adverts;
        response.shopBuyCounts = player.Trade.buyCounts;
        response.shopOutbreakProducts = player.Trade.outbreakProducts;
        // The account stores just the guild's id, so the card is looked up in the realm and then
        // converted for this caller.
        response.guild = GuildPaths.Card(call, call.Realm.Guilds.CardOf(player.Account.guildId));
    }
}
