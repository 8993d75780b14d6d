/*
 * Finds somebody to duel and builds the data that describes their side of the fight. Pick ranks
 * candidates by the gap between their score and the caller's, then draws one of the closest at
 * random. Describe loads a person's army and narrows it to the formations saved for the duel type.
 * The hero ids in those formations then decide which gear AddGear copies.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.People;

/// <summary>Chooses duel opponents with a similar score, preferably real players, and collects the heroes and gear of their squads.</summary>
internal static class Opponents
{
    private const int Nearest = 5;
    /// <summary>
    /// The largest score gap, inclusive, at which real players are preferred. For a score of 1000,
    /// that is 800 to 1200, even if a computer player is closer.
    /// </summary>
    private const int SimilarScore = 200;

    public static Person Pick(Call call, PvPType type)
    {
        var (own, modes) = (Duels.Of(call, type).score, SavedFormationModes.Of(type));
        // Null without a record for this type, and then the comparison below excludes nobody.
        var last = call.Player.Modes.pvpRecords.Find(one => one.pvpType == (int)type)?.opponentId;
        var rivals = Everybody.All(call)
            .Where(one => one.Id != call.Player.Id && (ulong)one.Id != last && one.SavedModes.Intersect(modes).Any())
            .OrderBy(Distance).ToList();
        // On a small server, friends would otherwise hardly ever meet among the many computer players.
        var real = rivals.FindAll(one => !one.IsComputer && Distance(one) <= SimilarScore);
        // Both lists are sorted by distance, so this keeps the closest. Two real players in range
        // aren't topped up to five with computer players.
        return call.Chance.Pick((real.Count > 0 ? real : rivals).Take(Nearest).ToList());

        int Distance(Person one) => Math.Abs(one.Scores.GetValueOrDefault(type) - own);
    }

    public static PvPOpponent Describe(Call call, Person rival, PvPType type)
    {
        var army = rival.Army();
        var saved = army.Saved.Only(SavedFormationModes.Of(type));
        var heroes = saved.savedFormation.Select(one => one.characterId).ToHashSet();
        // A hero who is in a formation but not in army.Heroes gets a level 1 entry, so that each
        // id in the formation has one.
        var opponent = new PvPOpponent
        {
            nickName = rival.NameFor(call),
            score = rival.Scores.GetValueOrDefault(type),
            profilePortraitId = rival.PortraitId,
            accountExp = rival.Exp,
            characters = [.. heroes.Select(id => army.Heroes.Find(one => one.characterId == id) ?? new() { characterId = id, level = 1 })],
            savedFormation = saved.savedFormation,
            savedFormationArtifact = saved.savedFormationArtifact,
            artifacts = army.Artifacts,
            savedMastery = saved.savedFormationMastery,
            pets = army.Pets,
            savedFormationPet = saved.savedFormationPet.ConvertAll(
                one => new ServerBattleFormationPet { position = one.position, did = one.did, battleMode = one.battleMode }),
        };
        if (call.Other((ulong)rival.Id) is { } player) AddGear(opponent, player, heroes);
        return opponent;
    }

    private static void AddGear(PvPOpponent opponent, Player player, HashSet<int> heroes)
    {
        var gear = player.Gear;
        opponent.characterDiceStatus = player.Roster.diceStatus.FindAll(one => heroes.Contains(one.characterDid));
        opponent.exclusiveWeapon = player.Roster.weapons.FindAll(one => heroes.Contains(one.characterId));
        opponent.characterWeaponRune = gear.sockets.FindAll(one => heroes.Contains(one.characterId));
        // Reads the sockets assigned just above, so keep this order. Accessories and options
        // depend on characterAccessories in the same way.
        opponent.runes = gear.runes.FindAll(rune => opponent.characterWeaponRune.Exists(one => one.runeUid == rune.uid));
        opponent.characterAccessories = gear.worn.FindAll(one => heroes.Contains(one.characterId));
        opponent.accessories = gear.accessories.FindAll(one => opponent.characterAccessories.Exists(worn => worn.uid == one.uid));
        opponent.accessoryOptions = gear.options.FindAll(one => opponent.characterAccessories.Exists(worn => worn.uid == one.uid));
    }
}
