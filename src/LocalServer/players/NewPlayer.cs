/*
 * Fills the empty state of a player who has just chosen a name. Begin writes directly into the
 * chapters of call.Player, which are saved with the other changes of the request. The roster, the
 * first preset and the account all use the same constants, so the squad and the portrait refer
 * only to things that the player owns. Presets must exist before FillFirstPreset puts heroes into
 * them.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Players;

/// <summary>Creates the initial state of an account: a full squad, currencies and some items.</summary>
internal static class NewPlayer
{
    /// <summary>The starting heroes. They cover every class, and include the heroes that the battle shop offers in the first tutorial.</summary>
    private static readonly int[] heroes = [1, 3, 5, 8, 12, 16, 19, 22];

    private const int Pet = 1;
    private const int Artifact = 1;
    /// <summary>
    /// A hero id that must also be in heroes. It serves as both portrait and representative hero.
    /// </summary>
    private const int Face = 5;

    /// <summary>Computer players who have sent the new player a friend request.</summary>
    private static readonly ulong[] neighbours = [ComputerPlayers.FirstId + 1, ComputerPlayers.FirstId + 3];

    private static readonly Dictionary<ItemType, int> items = new()
    {
        [ItemType.CharacterPromotionMaterial] = 10,
        [ItemType.EnhanceExclusiveWeapon] = 10,
        [ItemType.CharacterStatusDice] = 20,
        [ItemType.ArtifactDrawMaterial] = 25,
        [ItemType.ArtifactEnhanceMaterial] = 15,
        [ItemType.CharacterSummonTicket] = 20,
        [ItemType.CharacterSummonPickupTicket] = 10,
        [ItemType.PetSummonTicket] = 10,
        [ItemType.PetSummonPickupTicket] = 5,
        [ItemType.SweepTicket] = 5,
    };

    /// <summary>
    /// Call this once per account: the lists are appended to, so a second call would duplicate
    /// heroes, items and friend requests.
    /// </summary>
    public static void Begin(Call call, string nickName)
    {
        var player = call.Player;
        // A name that isn't empty is what makes HasAccount true. The copy in the account is the
        // one that player cards show to others.
        player.Identity.nickName = nickName;
        player.Profile.account = MakeAccount(call, nickName);
        player.Profile.lastSeen = call.Time;
        player.Roster.characters.AddRange(heroes.Select(id => new ServerCharacterData { characterId = id, level = 1, grade = 1 }));
        player.Roster.pets.Add(new ServerPetData { did = Pet, grade = 1 });
        player.Roster.artifacts.Add(new ServerArtifactData { did = Artifact });
        // The table is keyed by item type, but the pack stores ids, so each type needs an item in
        // the game data.
        player.Pack.items.AddRange(items.Select(
            item => new ServerItemData { itemDid = call.Data.GetItemDataItemType(item.Key)!.Id, stackCount = item.Value }));
        Presets.AddMissing(call.Data, player.Squads);
        FillFirstPreset(player.Squads);
        player.Contacts.received.AddRange(neighbours);
        player.Modes.dispatch.lastReceivedTime = call.Time;
        Records.AddMissing(call);
        Welcome(call);
    }

    private static ServerAccount MakeAccount(Call call, string nickName) => new()
    {
        id = (ulong)call.Player.Id,
        nickName = nickName,
        gold = 20000,
        gem = 1000,
        characterExp = 3000,
        entrancePoint = 100,
        entrancePointMax = 100,
        entrancePointChargeTime = call.Time,
        runeInventoryCount = 200,
        accessoryInventoryCount = 200,
        representCharacterId = Face,
        profilePortraitId = Face,
        offlineModeState = (int)OfflineModeState.Progress,
        offlineModeStartTime = call.Time,
    };

    /// <summary>
    /// Expects at least eight member slots, a pet slot and an artifact slot for preset 1, and
    /// throws if one is missing.
    /// </summary>
    private static void FillFirstPreset(Squads squads)
    {
        var slots = squads.members.FindAll(slot => slot.presetId == 1);
        // Heroes take the slots in list order: hero 1 gets the first slot, hero 3 the second, and
        // hero 22 the eighth.
        for (var i = 0; i < heroes.Length; i++) slots[i].characterId = heroes[i];
        squads.pets.Find(slot => slot.presetId == 1)!.did = Pet;
        squads.artifacts.Find(slot => slot.presetId == 1)!.did = Artifact;
        squads.modePresets.Add(new ServerBattleModePreset { battleMode = (int)PresetBattleMode.Stage, presetId = 1 });
    }

    private static void Welcome(Call call)
    {
        // These gifts come on top of the starting balance: 300 gems besides the 1000 in the
        // account.
        Mailbox.Send(call.Player, call.Now, "Mail_Welcome", RewardType.Gem, 0, 300);
        Mailbox.Send(call.Player, call.Now, "Mail_Provisions", RewardType.EntrancePoint, 0, 60, days: 1);
    }
}
