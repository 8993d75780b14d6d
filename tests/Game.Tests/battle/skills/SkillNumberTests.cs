/*
 * Reads the skill description of each hero from the character page and the battle tooltip, and
 * looks for its numbers in a simulated fight. Compare opens both windows, compares their texts and
 * passes the numbers to Fight. Fight strikes out a number as soon as an HP change, a status effect
 * or a summoned unit shows it, and what remains becomes a fault. Faults are returned as text
 * instead of asserted one by one, so a single run reports them for all heroes.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Tests.UI;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>Checks that the numbers in skill descriptions match what happens in a fight.</summary>
public class SkillNumberTests
{
    /// <summary>
    /// The attack power of all units at the start of a fight. A hit of 15,000 is then 150 percent,
    /// the form in which a description states it.
    /// </summary>
    private const float Attack = 10_000;

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(11)]
    [InlineData(20)]
    public void The_numbers_in_every_skill_description_match_those_of_a_real_fight(int grade)
    {
        _ = new Skirmish(); // Loads the tables.
        var faults = Skirmish.Heroes.SelectMany(hero => Compare(hero, grade)).ToList();
        faults.MustBeNone();
    }

    private static IEnumerable<string> Compare(int heroId, int grade)
    {
        var battle = new Skirmish();
        var record = new ServerCharacterData { characterId = heroId, grade = grade, level = 1 };
        var hero = battle.Add(heroId, TeamType.Blue, 5, 3);
        hero.CreateInfo.serverCharacterData = record;
        // The hero was added before he had the record, so his status and skills are reset to take
        // its grade and level into account.
        hero.ResetStatus(isResetSkill: true);

        var (page, tooltip) = (OpenPage(battle.World, record), OpenTooltip(battle.World, hero));
        var text = page.skillDescText.Text;
        var shortText = tooltip.skillGrid.GetComponentsInChildren<UIBattleTooltipSkillSlot>()[0].skillDescText.Text;
        if (shortText != text) yield return $"{heroId}: the page says \"{text}\", the tooltip \"{shortText}\"";
        if (!Promotions(page).SequenceEqual(Promotions(tooltip))) yield return $"{heroId}: page and tooltip differ in what promotions bring";
        // Takes digits with an optional decimal part, so "12.5%" gives 12.5. A sign isn't
        // captured, which is why See compares absolute values. The invariant culture keeps the
        // point a decimal separator on every machine.
        var numbers = Regex.Matches(text, "[0-9]+([.][0-9]+)?").Select(match => float.Parse(match.Value, CultureInfo.InvariantCulture)).ToList();
        // Without this, a text with no numbers would pass, because nothing in it could be missing.
        if (numbers.Count == 0) yield return $"{heroId}: no number in \"{text}\"";
        foreach (var number in Fight(battle, hero, numbers)) yield return $"{heroId}: nothing in the fight is {number} as in \"{text}\"";
    }

    private static IEnumerable<string> Promotions(Component window) =>
        window.Object.GetComponentsInChildren<UICharacterGradeAbilityNormalSlot>().Select(static slot => slot.descText.Text);

    private static UICharacterInfoWindow OpenPage(World world, ServerCharacterData record)
    {
        // The page is given only the id of the hero, so the record must be in the shared store
        // before the window opens.
        ServerDataStore.Instance.characters = [record];
        var page = Make<UICharacterInfoWindow>(world);
        page.SetDataStore(new UICommonDataStore(), CallRecorder.Of<IUILobbyEventHandler>().Handler);
        page.selectedCharacterId = record.characterId;
        page.OpenWindow();
        return page;
    }

    private static UIBattleStatusTooltip OpenTooltip(World world, BattlePlayer hero)
    {
        var tooltip = Make<UIBattleStatusTooltip>(world);
        tooltip.SetDataStore(null!, new UICommonDataStore(), CallRecorder.Of<IUIBattleEventHandler>().Handler, null, new(1280, 720));
        tooltip.SetStatusInfo(hero, [], default);
        return tooltip;
    }

    /// <summary>
    /// The prefab is found by the name of the type, so UICharacterInfoWindow must have a prefab
    /// called UICharacterInfoWindow.prefab in the window folder.
    /// </summary>
    private static T Make<T>(World world) where T : Component
    {
        var canvas = new SceneObject("canvas", world: world);
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<Canvas>();
        return world.Service<Templates>().Create($"Assets/Prefabs/UI/Window/{typeof(T).Name}.prefab", canvas)!.GetComponent<T>()!;
    }

    /// <summary>Runs a fight, and returns the given numbers that didn't occur in it.</summary>
    private static List<float> Fight(Skirmish battle, BattlePlayer hero, List<float> numbers)
    {
        battle.Add(1, TeamType.Blue, 4, 2);
        foreach (var z in new[] { 2, 3, 4 }) battle.Add(1, TeamType.Red, 7, z);
        var missing = numbers.ToList();
        // Strikes out all numbers within 0.2 percent of the value: 150 is met by anything between
        // 149.7 and 150.3.
        void See(float value) => missing.RemoveAll(number => Math.Abs(number - Math.Abs(value)) < 0.002f * number);
        // Covers the units present at the start. Those summoned later keep their own stats and are
        // seen only by LookAt.
        foreach (var unit in Skirmish.Board.GetAlivePlayers())
        {
            MakePlain(unit);
            unit.onChangeHp += (change, _) =>
            {
                // A change is read in both ways, because the text may mean either. A heal of
                // 200,000 is 2000 percent of the attack power, but 2 percent of the 10,000,000
                // maximum HP.
                See(change / Attack * 100);
                See(change / unit.Status.MaxHp * 100);
            };
        }

        Skirmish.Board.StartBattle();
        for (var i = 0; i < 300 && hero.GetAttackTarget() == null; i++) battle.Step();
        hero.ChangeMpFull();
        for (var i = 0; i < 900 && missing.Count > 0; i++)
        {
            battle.Step();
            // The list is fetched again after each step, so that it includes units summoned during
            // the fight.
            foreach (var unit in Skirmish.Board.GetAlivePlayers()) LookAt(unit, See);
        }

        return missing;
    }

    /// <summary>Sets the unit's stats so that a hit deals exactly its power times <see cref="Attack"/> as damage, and no unit dies.</summary>
    private static void MakePlain(BattlePlayer unit)
    {
        // Comes first, so that effects already active don't alter the stats set below.
        unit.RemoveAllStatusEffect();
        foreach (var stat in new[] { Stat.PhysicalDefencePower, Stat.MagicalDefencePower, Stat.CriticalRate, Stat.DamageIncrease })
            unit.SetStatusValue(stat, 0);
        unit.SetStatusValue(Stat.CriticalDamageRate, 1);
        unit.SetStatusValue(Stat.PhysicalAttackPower, Attack);
        unit.SetStatusValue(Stat.MagicalAttackPower, Attack);
        unit.SetStatusValue(Stat.MaxHp, Attack * 1000);
        // Half of the HP leaves room in both directions. At full HP, a heal would change nothing
        // and stay unseen.
        unit.Status.Hp = unit.Status.MaxHp * 0.5f;
    }

    private static void LookAt(BattlePlayer unit, Action<float> see)
    {
        // Compares a summoned unit with the base status of the same character at the level and
        // grade of its caller. With 3,000 of 10,000 HP it shows 30.
        if (unit.CreateInfo is { isSummonedCharacter: true, serverCharacterData: { } caller } info)
            see(unit.Status.MaxHp / CodeHelper.GetBaseCharacterStatus(info.characterId, caller.level, caller.grade, info.characterGrowthTargetType).MaxHp * 100);
        foreach (var type in Enum.GetValues<StatusEffectType>())
        {
            if (unit.GetAliveStatusEffect(type) is not { } effect) continue;
            // A value may be stated as it is or as a percentage, so 0.25 also counts as 25.
            see(effect.GetEffectValue());
            see(effect.GetEffectValue() * 100);
            see(effect.GetEffectDuration());
        }
    }
}
