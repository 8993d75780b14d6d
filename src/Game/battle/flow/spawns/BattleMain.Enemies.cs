/*
 * Fills the enemy side of the board for a round. SpawnEnemies clears what the last round left,
 * chooses a source of enemies by scene type, and then aligns the obstacles and rescans the path
 * grid. A wave from the layout is made visible by Show, and MarksOf lists its marks, which
 * NewEnemy and the character factory turn into units. When no wave matches the round or the tower
 * floor, the run ends as won. Random loot comes from a seed stored in Board.Feats, which is
 * combined with the round number.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Creates the enemies of a round. Except in duels, their types and positions are defined in the scene's layout.</summary>
public sealed partial class BattleMain
{
    private const float BigFigure = 1.25f;

    private void SpawnEnemies()
    {
        // Hide the waves first, because Show activates one wave and would leave that of the
        // previous round visible beside it.
        foreach (var spawn in battleSpawns) spawn.Object.IsActive = false;
        Board.ClearEnemies();
        if (SceneType.IsPvPBattle()) SpawnPvPOpponent();
        if (SceneType is SceneType.InfiniteTower or SceneType.InfiniteTowerFormation) SpawnInfiniteTower();
        else SpawnBattleSpawns();
        PlaceObstacles();
        // Scan after PlaceObstacles, which may move obstacles. An earlier scan would work with
        // their old positions.
        pathGrid.Scan();
    }

    private void SpawnBattleSpawns()
    {
        // FindWave returns null when the layout has no wave for this round, which means that the
        // player has beaten the last one.
        if (FindWave() is not { } wave)
        {
            EndRun(isWon: true);
            return;
        }

        Show(wave);
        var levelBonus = GetWaveLevelBonus();
        var round = Data.GetStageRound(SceneType, battleData.GetCurrentRound(), false);
        // The marks share one generator, so the item that a mark drops depends on how many marks
        // before it have drawn one.
        var luck = GetLootRandom();
        foreach (var mark in MarksOf(wave))
        {
            var info = NewEnemy(mark, levelBonus);
            if (mark.isDropItem && round is { ERoundType: StageRoundType.RandomItem })
                info.dropItems = DrawLoot(Data.GetBattleEquipmentGrade(round.BattleItemGrade), luck);
            info.dropItemGrades = mark.dropItemGrades;
            info.spineSizeRate = mark.isSpineSizeUp ? BigFigure : 1;
            // Here info.level already includes the wave's bonus, so an enemy hero's stats grow
            // with the difficulty too.
            if (HeroGradeOf(mark) is > 0 and var grade)
                info.serverCharacterData = new() { characterId = mark.characterId, level = info.level, grade = grade };
            if (CharacterFactory.Instance.CreateCharacter(info) is not { } enemy) continue;
            enemy.onStartSkill += OnStartSkill;
            if (SceneType == SceneType.GuildRaidBoss && enemy.IsBoss()) enemy.onChangeHp += OnGuildRaidBossChangeHp;
            Board.AddPlayer(enemy);
            EquipItem(enemy, mark.equipItems);
        }
    }

    /// <summary>
    /// Returns a list of at most one item, and an empty list if the grade has no items. With three
    /// items, the index is 0, 1 or 2.
    /// </summary>
    private static List<ClientBattleItem> DrawLoot(List<ClientBattleItem> items, RandomSource luck) =>
        items.Count == 0 ? [] : [items[luck.Below(0, items.Count)]];

    /// <summary>
    /// Derives the generator from the stored seed and the round, so that repeating a round with the
    /// same seed repeats its loot. For example, seed 42 gives 3042 in round 3 and 4042 in round 4.
    /// </summary>
    private RandomSource GetLootRandom()
    {
        // A seed of 0 means that none has been drawn yet. The draw starts at 1, so a drawn seed
        // can't be mistaken for a missing one.
        if (Board.Feats.lootSeed == 0) Board.Feats.lootSeed = World.GameRandom.Below(1, int.MaxValue);
        // The sum is calculated as a long, because a seed close to int.MaxValue would overflow an
        // int.
        return new(Board.Feats.lootSeed + 1000L * battleData.GetCurrentRound());
    }

    /// <summary>Returns the hero grade of an enemy, or 0 for a monster. In a hero event, the difficulty is the grade.</summary>
    private int HeroGradeOf(BattleSpawnPlayer mark) =>
        SceneType == SceneType.EventHeroDungeon ? Device.SelectedEventBossDungeonDifficulty : mark.heroGrade;

    private void SpawnInfiniteTower()
    {
        var floor = SceneType == SceneType.InfiniteTower ? State.InfiniteTowerBattleFloor : State.GetInfiniteTowerNextFloor();
        Data.SelectedInfiniteTowerFloor = floor;
        Device.SelectedInfiniteTowerFloor = floor; // Select the floor that is being fought, because the battle shows its number.
        // Tower waves are found by floor, not by round.
        if (battleSpawns.Find(spawn => spawn.floor == floor) is not { } wave)
        {
            EndRun(isWon: true);
            return;
        }

        Show(wave);
        foreach (var mark in MarksOf(wave))
            if (CharacterFactory.Instance.CreateCharacter(NewEnemy(mark, 0)) is { } enemy) Board.AddPlayer(enemy);
    }

    private static void Show(BattleSpawn wave)
    {
        wave.Object.IsActive = true;
        // An object under an inactive parent stays hidden, so the parent must be activated as
        // well.
        if (wave.Object.Parent is { } parent) parent.IsActive = true;
    }

    private static List<BattleSpawnPlayer> MarksOf(BattleSpawn wave) => wave.Object.GetComponentsInChildren<BattleSpawnPlayer>(includeHidden: true);

    /// <summary>
    /// Builds an enemy as a plain monster with grade 0. SpawnBattleSpawns adds hero data afterwards
    /// if the mark needs it. With a bonus of -5, a mark of level 3 would get level -2, which is
    /// raised to 1.
    /// </summary>
    private CharacterCreateInfo NewEnemy(BattleSpawnPlayer mark, int levelBonus)
    {
        var info = NewUnit(mark.characterId, BattleSpawnType.Npc, TeamType.Red);
        info.spawnPosition = mark.Object.Position;
        info.battleGrade = mark.battleGrade;
        // Don't go below level 1, because the bonus is negative in the first stages of the lowest difficulty.
        info.level = Math.Max(1, levelBonus + mark.level);
        info.grade = 0;
        info.characterGrowthTargetType = CharacterGrowthTargetType.Monster;
        info.onDied = OnPlayerDied;
        return info;
    }

    private void PlaceObstacles()
    {
        foreach (var obstacle in battleObstacles)
        {
            if (!obstacle.Object.IsShown) continue;
            // An obstacle without a nearby node keeps its position, but still gets a new sorting
            // order.
            if (pathGrid.Nearest(obstacle.Object.Position) is { } node) obstacle.Object.Position = node.Position;
            obstacle.sprite.SortingOrder = CodeHelper.GetBattleSpineSortOrder(obstacle.Object);
        }
    }
}
