/*
 * Proves that a duel gives a stored opponent the same stats as the player's own units. Player 1
 * gets a geared hero and saves a duel formation, and then the same data is copied to a second
 * player, Marion. Matchmaking is repeated until it returns Marion, and the battle begins only
 * then, because it uses the opponent of the unfinished duel. StatsOf turns the units of both sides
 * into text that can be compared.
 */
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class DuelOpponentTests() : ModeTests(nameof(UIBattleWaitingWindow))
{
    /// <summary>Both players have the same heroes, gear, artifacts and formation, so their units must have the same stats.</summary>
    [Fact]
    public void The_heroes_of_another_player_are_as_strong_in_a_duel_as_in_their_owners_battles()
    {
        const int Hero = 1, Weapon = 5, Rune = 502, Necklace = 105, Option = 1, Dice = 21, Artifact = 1;
        var rival = new Peer(Server.Address, "Marion");
        Server.Change(1, static player =>
        {
            player.Roster.weapons = [new() { characterId = Hero, enhanceLevel = Weapon }];
            player.Roster.diceStatus = [new() { characterDid = Hero, order = 1, statusId = Dice }];
            player.Roster.artifacts = [new() { did = Artifact, grade = 5 }];
            player.Squads.artifacts.Find(static slot => slot is { presetId: 1, position: 0 })!.did = Artifact;
            // The uid 1 ties this rune to its socket, and the uid 2 below ties the necklace to its
            // option and to the slot where it is worn.
            player.Gear.runes = [new() { uid = 1, runeDid = Rune, statusValue = 0.1f }];
            player.Gear.sockets = [new() { characterId = Hero, positionId = 1, runeUid = 1 }];
            player.Gear.accessories = [new() { uid = 2, did = Necklace, statusValue = 0.2f }];
            player.Gear.options = [new() { uid = 2, order = 1, optionId = Option, optionValue = 0.05f }];
            player.Gear.worn = [new() { characterId = Hero, positionId = (int)AccessoryType.Necklace, uid = 2 }];
        });
        Client.SignIn("fighter");
        SaveDuel(PvPType.Normal, squads: 1);
        var own = Server.Realm.Players.Find(1)!;
        // Comes after the changes above and after SaveDuel, because Marion would lack whatever
        // player 1 received later.
        Server.Change(rival.Id, player =>
        {
            (player.Roster.characters, player.Roster.weapons, player.Roster.diceStatus, player.Roster.artifacts) =
                (own.Roster.characters, own.Roster.weapons, own.Roster.diceStatus, own.Roster.artifacts);
            (player.Gear.runes, player.Gear.sockets, player.Gear.accessories, player.Gear.options, player.Gear.worn) =
                (own.Gear.runes, own.Gear.sockets, own.Gear.accessories, own.Gear.options, own.Gear.worn);
            (player.Squads.artifacts, player.Formations.saved, player.Formations.squads) =
                (own.Squads.artifacts, own.Formations.saved, own.Formations.squads);
        });
        SkipTutorials();
        // The loop below may go through many duels before chance picks Marion, so player 1 needs
        // plenty of entries.
        Server.Change(1, static player => player.Modes.pvp.ForEach(static one => one.entranceCount = 100));
        // The opponents are random. An unfinished duel keeps its opponent.
        while (Post<PvPMatchmakingResponse>("matchmaking").opponent!.nickName != "Marion") Post<FinishPvPResponse>("finishPvP");
        Begin(SceneType.PvPBattleNormal);
        var units = Board.GetAlivePlayersSameTeam(TeamType.Blue);
        Assert.Equal(8, units.Count);
        // Red units are found by character id, so the order of the two lists doesn't matter.
        Assert.Equal(units.SelectMany(StatsOf), units.SelectMany(unit =>
            StatsOf(Board.GetAlivePlayersSameTeam(TeamType.Red).Find(other => other.GetCharacterId() == unit.GetCharacterId())!)));

        T Post<T>(string path) => Client.Post<T>("/pvp/" + path, """{"pvpType":1,"pvpResult":1}""");
    }

    /// <summary>
    /// Rounds to three decimals, so tiny float differences don't count: 0.1231 and 0.1234 both
    /// become 0.123. The id and the stat in the text show what differs when the test fails.
    /// </summary>
    private static IEnumerable<string> StatsOf(BattlePlayer unit) =>
        Enum.GetValues<CharacterStatusType>().Select(type => $"{unit.GetCharacterId()} {type} {unit.GetActualStatusValue(type):0.###}");
}
