using Karvex.Tools.Content.Spawns;

namespace Karvex.Tools.Content.Tables;

/// <summary>Writes the tables that are calculated by rules, and the enemies of all battles. All other tables are written by hand.</summary>
/// <remarks>
/// To change a calculated table, edit its rule in the class that is listed below, and run "dotnet run --project tools/Content -- tables".
/// </remarks>
internal static class GeneratedTables
{
    private static readonly (string Table, Func<IEnumerable<object>> Rows)[] All =
    [
        ("SkillLevelData", SkillLevels.Skills),
        ("StatusEffectLevelData", SkillLevels.StatusEffects),
        ("CharacterExp", HeroGrowth.Levels),
        ("CharacterPromotion", HeroGrowth.Promotions),
        ("CharacterGradeAbility", HeroGrowth.GradeAbilities),
        ("CharacterDiceStatus", HeroGrowth.DiceLines),
        ("PetData", PetGrowth.Pets),
        ("PetGradeData", PetGrowth.Grades),
        ("AccountExpData", AccountGrowth.Levels),
        ("GuildExp", AccountGrowth.GuildLevels),
        ("ArtifactData", Artifacts.Grades),
        ("ArtifactExpData", Artifacts.Costs),
        ("ExclusiveWeapon", Weapons.Levels),
        ("ExclusiveWeaponLevel", Weapons.Costs),
        ("ExclusiveWeaponRune", Weapons.Runes),
        ("AccessoryData", Accessories.Kinds),
        ("StageRound", StageRounds.Rounds),
        ("SceneDropData", StageRewards.Drops),
        ("StageRoundReward", StageRewards.Rounds),
        ("StageBattleMission", StageRewards.Missions),
        ("StageTwoXReward", StageRewards.SpecialModes),
        ("ShopClearChapterReward", StageRewards.ChapterPass),
        ("InfiniteTower", DungeonRewards.Tower),
        ("EventBossDungeon", DungeonRewards.Events),
        ("AlchemistNode", DungeonRewards.AlchemistZones),
        ("TrialDungeon", DungeonRewards.Trials),
        ("Attendance", Calendars.Attendance),
        ("SeasonPassReward", Calendars.SeasonPass),
    ];

    public static int Write()
    {
        foreach (var (table, text, _) in Texts())
            File.WriteAllText(Sheet.PathOf(table), text);
        foreach (var (path, text) in BattleWaves.Texts().Concat(BattleScenes.Texts()))
            File.WriteAllText(path, text);
        return 0;
    }

    /// <summary>Returns all calculated tables, with the class and the method that calculate them, such as "Calendars.Attendance".</summary>
    public static IEnumerable<(string Table, string Text, string Rule)> Texts() =>
        All.Select(entry => (entry.Table, Sheet.ToText(entry.Rows()), $"{entry.Rows.Method.DeclaringType!.Name}.{entry.Rows.Method.Name}"));
}
