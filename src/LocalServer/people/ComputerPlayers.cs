/*
 * Builds a fixed set of opponents once, in the constructor, and then serves them from memory. Each
 * gets a strength from 0 to 39, which sets the level, grades, scores and id. Random picks come
 * from one seeded Chance shared by all of them, so the order of the picks matters: an extra or
 * moved pick changes that player and those made after it.
 */
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.People;

/// <summary>Opponents, friends and guild members controlled by the server. They are created from the tables and are always the same.</summary>
internal sealed class ComputerPlayers
{
    /// <summary>The lowest id of a computer player. Real players have lower ids.</summary>
    public const int FirstId = 1_000_000_000;

    private const int Count = 40;
    private const int Seed = 20260105;
    /// <summary>
    /// Scores rise evenly with strength, from 850 for the weakest to 850 + 45 * 39 = 2605 for the
    /// strongest.
    /// </summary>
    private const int LowestScore = 850;
    private const int ScoreStep = 45;

    private readonly ClientDataStore data;
    private readonly Chance chance = new(Seed);
    private readonly List<int> heroes;

    public ComputerPlayers(ClientDataStore data)
    {
        this.data = data;
        // Must be filled before All, because Make shuffles this list.
        heroes = [.. data.GetCharacterDataAll().Where(row => row.Drawable == 1).Select(row => row.Id)];
        All = [.. Enumerable.Range(0, Count).Select(Make)];
    }

    /// <summary>All computer players, the weakest first.</summary>
    public List<Person> All { get; }

    /// <summary>
    /// The lower bound is tested first because the ids are unsigned, and subtracting from a smaller
    /// id would wrap around. Valid ids run from 1,000,000,000 to 1,000,000,039.
    /// </summary>
    public Person? Find(ulong id) => id >= FirstId && id - FirstId < (ulong)All.Count ? All[(int)(id - FirstId)] : null;

    private Person Make(int strength)
    {
        // Integer division rounds down: strength 5 gives 2 + 15 / 2 = 9, and strength 39 gives 60
        // before the cap.
        var level = Math.Min(GameFixedConfig.MAX_CHARACTER_LEVEL, 2 + strength * 3 / 2);
        var grade = Math.Min(GameFixedConfig.MAX_CHARACTER_GRADE, 1 + strength / 2);
        var owned = Shuffled(heroes).Select(id => new ServerCharacterData { characterId = id, level = level, grade = grade }).ToList();
        var pet = new ServerPetData { did = chance.Pick(data.GetPetData()).Id, grade = grade };
        var artifactGrade = Math.Min(GameFixedConfig.MAX_ARTIFACT_GRADE, strength / 4);
        var artifact = new ServerArtifactData { did = chance.Pick(data.GetArtifactAll()).Id, grade = artifactGrade };
        var score = LowestScore + ScoreStep * strength;
        // Built once and captured by the Army delegate below, so each call returns the same army.
        var army = new Army(
            owned, [pet], [artifact], ComputerSquads.Preset(owned, pet, artifact),
            ComputerSquads.Saved(data, owned, pet, artifact, battleGrade: Math.Clamp(1 + strength / 8, 1, 5)));
        return new Person
        {
            Id = FirstId + strength,
            Name = $"Nickname_{1 + strength}",
            Exp = data.GetAccountExpData()[Math.Min(data.GetAccountExpData().Count - 1, level)].AccumulateExp,
            PortraitId = owned[0].characterId,
            FaceId = owned[0].characterId,
            Greeting = $"Greeting_{1 + strength % 8}",
            BattlePower = new() { presetId = 1, battlePower = EstimatePower(level, grade) },
            Scores = new() { [PvPType.Normal] = score, [PvPType.TotalWar] = score },
            SavedModes = [.. army.Saved.savedFormation.Select(one => one.battleMode).Distinct()],
            Army = () => army,
        };
    }

    /// <summary>
    /// Works on a copy, so the shared hero list keeps its order for the next player. Each pick is
    /// removed from the copy, so no entry is used twice.
    /// </summary>
    private List<int> Shuffled(List<int> list)
    {
        var (left, shuffled) = (list.ToList(), new List<int>());
        while (left.Count > 0)
        {
            shuffled.Add(chance.Pick(left));
            left.Remove(shuffled[^1]);
        }

        return shuffled;
    }

    /// <summary>Estimates the battle power that a client would calculate for an average squad of this level and grade.</summary>
    private int EstimatePower(int level, int grade)
    {
        const float PlainHero = 2000, GrowthPerLevel = 0.07f;
        var byGrade = data.GetCharacterPromotion(grade)?.StatusIncreaseRate ?? 0;
        // Level 1 adds no growth. At level 11 the factor is 1 + 0.07 * 10 = 1.7, or 3400 per hero
        // before the grade bonus.
        return (int)(GameFixedConfig.MAX_CHARACTER_SQUAD_MEMBER_COUNT * PlainHero * (1 + GrowthPerLevel * (level - 1)) * (1 + byGrade));
    }
}
