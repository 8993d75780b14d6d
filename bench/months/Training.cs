using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Bench;

/// <summary>Simulates how a player uses rewards to become stronger: squad, grades, levels, dice, pets, artifacts and masteries.</summary>
internal sealed class Training(Home home)
{
    private const int WorthChanging = 2;
    private const int WorthKeeping = 3;
    private static readonly int[] likedArtifacts = [1, 5, 4, 6, 7, 8, 3, 2];
    private static readonly int[] masteries = [11, 21, 12, 13, 14, 15, 22, 23, 24, 25, 31, 32, 33, 34, 35];

    public void Grow()
    {
        while (ReplaceLast()) { }
        Promote();
        while (RaiseLevel(home.Squad) || RaiseLevel(home.Heroes)) { }
        RollForQuest();
        RollDice(home.Squad);
        RollDice(home.Heroes);
        RaisePets();
        RaiseArtifacts();
        while (masteries.Any(id => home.Try("/lobby/mastery/levelUp", new LevelUpMasteryRequest { presetId = 1, masteryId = id }))) { }
    }

    /// <summary>
    /// Replaces the weakest member of the squad if another hero has a much higher grade. Returns whether a hero was replaced.
    /// </summary>
    private bool ReplaceLast()
    {
        var squad = home.Squad;
        var last = squad.MinBy(static hero => (hero.grade, hero.card))!;
        // Keep about half of the squad as melee fighters, who can take hits.
        var canSwapKinds = squad.Count(static hero => IsFighter(hero)) is >= 3 and <= 5;
        var best = home.Heroes.Where(hero => hero.grade >= last.grade + WorthChanging && !squad.Contains(hero)
            && (canSwapKinds || IsFighter(hero) == IsFighter(last))).MaxBy(static hero => hero.grade);
        if (best == null) return false;
        if (last.level > 1) home.Try("/character/resetCharacterExp", new ResetCharacterExpRequest { characterId = last.characterId });
        return home.Try("/character/updateSquadMember", new UpdateSquadMemberRequest
        {
            presetId = 1,
            formationId = home.Player.Squads.members.Find(slot => slot.presetId == 1 && slot.characterId == last.characterId)!.formationId,
            characterId = best.characterId, updateType = FormationUpdateType.InventoryToFormation,
        });
    }

    public static bool IsFighter(ServerCharacterData hero) => Home.Data.GetCharacterData(hero.characterId)!.AttackRange <= 2;

    /// <summary>
    /// Promotes heroes, starting with the squad. Other heroes are only promoted if the player has plenty of gold, or to unlock them.
    /// </summary>
    private void Promote()
    {
        for (var hasMoved = true; hasMoved;)
        {
            hasMoved = false;
            var squad = home.Squad;
            foreach (var hero in home.Player.Roster.characters.OrderBy(hero => (!squad.Contains(hero), hero.grade)).ToList())
                if (Home.Data.GetCharacterPromotion(hero.grade + 1) is { } next && hero.card + MasterCards(hero, next.Exp) >= next.Exp
                    && (squad.Contains(hero) || hero.grade == 0 || home.Account.gold >= 3 * next.Gold))
                    hasMoved |= home.Try("/character/promotion", new PromotionCharacterRequest { characterId = hero.characterId });
        }

        // Master cards replace cards of any hero. Use them only if at most 70 % of the cards for the grade are missing.
        int MasterCards(ServerCharacterData hero, int needed) =>
            home.Squad.Contains(hero) && needed - hero.card <= 0.7 * needed ? home.Count(ItemType.CharacterMasterCard) : 0;
    }

    /// <summary>
    /// Levels up the hero with the lowest level. Heroes outside the squad wait until the squad has reached the highest level.
    /// </summary>
    private bool RaiseLevel(List<ServerCharacterData> heroes) =>
        heroes.MinBy(static hero => hero.level) is { level: < Life.HighestLevel } last
        && (heroes.Count == home.Squad.Count || home.Squad.TrueForAll(static hero => hero.level == Life.HighestLevel))
        && Home.Data.GetCharacterExp(last.level + 1)!.Exp <= home.Account.characterExp
        && home.Try("/character/levelup", new LevelUpCharacterRequest { characterId = last.characterId });

    /// <summary>Rolls dice for the daily quest. Chooses a hero without locked stats, because a roll then costs only one die.</summary>
    private void RollForQuest()
    {
        var kept = home.Player.Roster.diceStatus.FindAll(static line => line.isLock);
        if (home.Heroes.Find(hero => !kept.Exists(line => line.characterDid == hero.characterId)) is not { } guest) return;
        foreach (var quest in Home.Data.GetQuestData()
            .Where(static row => row is { EQuestType: QuestType.Daily, EEventType: QuestEventType.DiceCharacterStatus }))
            while (home.Player.Tasks.quests.Find(one => one.id == quest.Id)!.progressCount < quest.GoalCount
                && home.Try("/character/diceCharacterStatus", new DiceCharacterStatusRequest { characterId = guest.characterId })) { }
    }

    /// <summary>
    /// Rolls the dice lines (random stat bonuses) of heroes, first for good lines, then for very good ones. Each locked line doubles the
    /// price.
    /// </summary>
    private void RollDice(List<ServerCharacterData> heroes)
    {
        for (var quality = WorthKeeping; quality <= (int)CharacterDiceGrade.Legendary + 1; quality++)
            foreach (var hero in heroes)
                while (KeepFrom(hero, quality) < Home.Data.GetCharacterPromotion(hero.grade)!.DiceStatusCount)
                    if (!home.Try("/character/diceCharacterStatus", new DiceCharacterStatusRequest { characterId = hero.characterId })) return;
    }

    /// <summary>Locks the dice lines that have at least this quality, and unlocks all others. Returns the number of locked lines.</summary>
    private int KeepFrom(ServerCharacterData hero, int quality)
    {
        var lines = home.Player.Roster.diceStatus.FindAll(one => one.characterDid == hero.characterId);
        foreach (var line in lines.FindAll(line => line.isLock != IsGood(line)))
            home.Try("/character/toggleLockCharacterStatus",
                new ToggleLockCharacterDiceStatusRequest { characterId = hero.characterId, order = line.order });
        return lines.Count(IsGood);

        // The last digit in the id of a line is its quality.
        bool IsGood(ServerCharacterDiceStatus line) => line.statusId % 10 >= quality;
    }

    private void RaisePets()
    {
        foreach (var pet in home.Player.Roster.pets.OrderByDescending(static one => one.grade).ToList())
            while (Home.Data.GetPetGradeData().Find(row => row.Grade == pet.grade + 1) is { } next && pet.card >= next.Card
                && home.Account.gold >= (pet.grade == 0 ? 1 : 3) * next.Gold
                && home.Try("/lobby/pet/promotion", new PromotionPetRequest { petId = pet.did })) { }
        var best = home.Player.Roster.pets.Where(static one => one.grade > 0).MaxBy(static one => one.grade)!;
        if (home.Player.Squads.pets.Find(static one => one.presetId == 1)!.did != best.did)
            home.Try("/lobby/pet/equip", new EquipFormationPetRequest { presetId = 1, did = best.did });
    }

    private void RaiseArtifacts()
    {
        while (home.Try("/lobby/draw/artifact", new DrawArtifactRequest())) { }
        var (slots, artifacts) = (home.Player.Squads.artifacts.FindAll(static one => one.presetId == 1), home.Player.Roster.artifacts);
        var wanted = likedArtifacts.Where(did => artifacts.Exists(one => one.did == did)).ToList();
        var worn = wanted.Take(slots.Count).ToList();
        foreach (var did in worn.Where(did => !slots.Exists(one => one.did == did)))
            if (slots.Find(one => !worn.Contains(one.did)) is { } slot)
                home.Try("/artifact/equipFormationArtifact",
                    new EquipFormationArtifactRequest { presetId = 1, position = slot.position, did = did });
        // Enhance all artifacts, because even those that aren't equipped help a little.
        foreach (var did in wanted)
            while (home.Try("/artifact/promotion", new PromotionArtifactRequest { did = did })) { }
    }
}
