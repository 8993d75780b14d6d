/*
 * Gives heroes the bonuses of the game tables and compares their stats, status effects and skills
 * with the rows. The constructor puts the heroes on one board, and xUnit runs it anew for each
 * test. Check resets a hero, applies one bonus, notes deviations in broken and adds the stats it
 * saw to promised. The first test runs the table methods, then has Measure try the promised stats
 * in a fight, and fails at the end if broken has entries. The other two tests check the talents
 * that come with higher grades.
 */
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>
/// Checks all bonuses that heroes can get, for example from gear, artifacts, masteries and synergies. Gives a hero the bonus of one table row at a
/// time, and compares the change with what the row states.
/// </summary>
public sealed partial class BonusTests
{
    private const int Warrior = 3;
    private static ClientDataStore Tables => ClientDataStore.Instance;
    private readonly BattleArena arena = new();
    private readonly Dictionary<int, BattlePlayer> heroes = [];
    /// <summary>
    /// Filled by Check and read after the tables have run, so that a stat named by a row but
    /// missing in Worths is reported.
    /// </summary>
    private readonly HashSet<Stat> promised = [];
    /// <summary>
    /// Collects the deviations instead of stopping at the first, so one run shows them all.
    /// </summary>
    private readonly List<string> broken = [];

    public BonusTests()
    {
        foreach (var id in Skirmish.Heroes)
        {
            // The count is read before the new hero is stored, so it is his index. The ninth hero
            // has index 8 and stands at (1, 1), seven to a column.
            var hero = heroes[id] = arena.Add(TeamType.Blue, heroes.Count / 7, heroes.Count % 7, id);
            hero.CreateInfo.battleSpawnType = BattleSpawnType.OwnPlayer;
            hero.CreateInfo.serverCharacterData = new() { characterId = id, level = 1 };
            hero.IsWaitPlayer = false;
        }
    }

    private static BattleMapManager Board => BattleArena.Board;
    private static ServerDataStore Store => ServerDataStore.Instance;

    [Fact]
    public void Every_bonus_for_heroes_has_the_effect_stated_in_the_game_tables()
    {
        foreach (var table in (Action[])[Masteries, Artifacts, Guardians, Gear, Jewels, Synergies, Cards, Items, Wheel]) table();
        // Must come after the tables, which the promised stats depend on. The union also measures
        // stats in Worths that no row has promised.
        broken.AddRange(promised.Union(Worths.Keys).SelectMany(Measure));
        broken.MustBeNone();
    }

    /// <summary>The total bonus to a stat must be the sum of the amounts that the texts of all grades state.</summary>
    [Fact]
    public void A_hero_of_the_highest_grade_has_the_talent_bonus_of_each_grade_exactly_once()
    {
        const int Grade = GameFixedConfig.MAX_CHARACTER_GRADE;
        foreach (var (id, hero) in heroes)
        {
            hero.CreateInfo.serverCharacterData!.grade = Grade;
            hero.ResetStatus(true);
            // Uses the same level and grade as the hero, so growth by grade is in both values and
            // the rest is the talent bonus.
            var bare = CodeHelper.GetBaseCharacterStatus(id, 1, Grade, CharacterGrowthTargetType.Ally);
            foreach (var told in Tables.GetCharacterLowerGradeAbilities(id, Grade).SelectMany(static row => row.GetChangeStatusInfos()).GroupBy(static info => info.statType))
            {
                var (was, now) = (bare.GetStatusValue(told.Key), hero.GetActualStatusValue(told.Key));
                // Some stats state their bonus as a plain difference, the others as a share: 1000
                // that becomes 1300 counts as 0.3.
                Assert.Equal(told.Sum(static info => info.statValue), told.Key.IsChangeOnlyValue() ? now - was : now / was - 1, 0.01f);
            }

            var effects = Tables.GetCharacterReachedGradeAbility(id, Grade)!.StatusEffectIdList.ConvertAll(static effect => Tables.GetStatusEffectData(effect)!);
            // A missing effect gives null, which differs from the stated value and fails the
            // check.
            Assert.All(effects, effect => Assert.Equal(effect.EffectValue, hero.GetAliveStatusEffect(effect.GetEffectType())?.GetEffectValue()));
        }
    }

    /// <summary>Only the status effects of the highest grade count, so a later talent must include the earlier ones and add more.</summary>
    [Fact]
    public void Each_later_talent_of_a_hero_includes_the_earlier_bonuses_and_adds_more()
    {
        foreach (var row in Tables.GetCharacterGradeAbility().Where(static row => row.IsAwakening == 1))
        {
            var (was, now) = (Effects(row.Grade - 1), Effects(row.Grade));
            // An effect missing at the later grade counts as 0, so losing one with a positive
            // value is reported just like a lower value.
            if (was.Any(one => now.GetValueOrDefault(one.Key) < one.Value)) broken.Add($"hero {row.CharacterId} loses a talent at grade {row.Grade}");
            // A row that names stats already adds something. Without them, at least one effect
            // must be new or stronger than before.
            if (row.StatusTypes.Length == 0 && now.All(one => one.Value <= was.GetValueOrDefault(one.Key)))
                broken.Add($"hero {row.CharacterId} gains nothing new at grade {row.Grade}");

            Dictionary<StatusEffectType, float> Effects(int grade) => Tables.GetCharacterReachedGradeAbility(row.CharacterId, grade)!
                .StatusEffectIdList.ConvertAll(static id => Tables.GetStatusEffectData(id)!)
                .ToDictionary(static effect => effect.GetEffectType(), static effect => effect.EffectValue);
        }

        broken.MustBeNone();
    }

    /// <param name="before">Creates the conditions under which the bonus takes effect.</param>
    private void Check(string name, Action<BattlePlayer> give, List<ChangeStatusInfo> stats, List<int>? effects = null, List<int>? skills = null,
        int hero = Warrior, Action<BattlePlayer>? before = null)
    {
        var unit = heroes[hero];
        // The same unit serves for many rows. Whatever an earlier row left in the store, on the
        // board, in the synergies or in the gear would otherwise count in the values read first.
        ServerDataStore.Destroy();
        Board.SetSceneType(SceneType.Stage);
        Board.RouletteStatusInfos = [];
        unit.ClearSynergyCreateInfo();
        unit.EquipItems([]);
        // Runs ahead of the first reset, so that what the conditions themselves change is part of
        // the old values and isn't taken for the bonus.
        before?.Invoke(unit);
        unit.ResetStatus(true);
        var was = stats.ConvertAll(info => unit.GetStatusValue(info.statType));
        give(unit);
        // Computes the stats again, now with the bonus, just as the reset above did without it.
        unit.ResetStatus(true);

        foreach (var (info, old) in stats.Zip(was))
        {
            var (told, real) = (Amount(unit, info), unit.GetStatusValue(info.statType) - old);
            // The difference of two truncated numbers can be off by one.
            if (Math.Abs(real - told) > (info.statType.IsUseIntegerValue() ? 1.0001f : 0.0001f)) broken.Add($"{name}: {info.statType} {told} is {real}");
            promised.Add(info.statType);
        }

        var kinds = (effects ?? []).ConvertAll(static id => Tables.GetStatusEffectData(id)!.GetEffectType());
        if (!kinds.TrueForAll(unit.HasAliveStatusEffect)) broken.Add($"{name}: lacks one of {string.Join(", ", kinds)}");
        // Without a skill list the comparison gives null, not true, and nothing is reported.
        if (skills?.Except(unit.GetSkills().Select(static skill => skill.GetSkillId())).Any() == true) broken.Add($"{name}: lacks a skill");
        // Reports a row that promises nothing at all: no stat other than None, no effect, and a
        // skill list that is null or empty.
        if (stats.TrueForAll(static info => info.statType == Stat.None) && kinds.Count == 0 && skills is not [_, ..]) broken.Add($"{name}: nothing");
    }

    /// <summary>
    /// Turns the stated value into the expected change. For a share it multiplies by the basic stat
    /// at level 1 and grade 0: 0.1 of a basic 2000 is 200. Other values count as they stand. The
    /// basic stat leaves out other bonuses, so shares don't build on each other.
    /// </summary>
    private static float Amount(BattlePlayer unit, ChangeStatusInfo info)
    {
        var isShare = info.statType.IsCalculateBySelfPercentage()
            && (info.changeStatusType == ChangeStatusType.Percent || info.statType.IsChangeOnlyPercent());
        var bare = CodeHelper.GetBaseCharacterStatus(unit.GetCharacterId(), 1, 0, CharacterGrowthTargetType.Ally);
        return info.statValue * (isShare ? bare.GetStatusValue(info.statType) : 1);
    }
}
