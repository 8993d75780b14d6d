using Karvex.Data.Client;

namespace Karvex.Tools.Content.Tables;

/// <summary>Calculates the pet tables. A pet has grade 0 while the player is collecting the cards that unlock it.</summary>
internal static class PetGrowth
{
    private const int MaxGrade = 20;

    /// <summary>The stat that each pet raises for every hero, and by how much per grade.</summary>
    private static readonly (CharacterStatusType Stat, double PerGrade)[] Gifts =
    [
        (CharacterStatusType.MagicalAttackPower, 0.004),
        (CharacterStatusType.PhysicalAttackPower, 0.004),
        (CharacterStatusType.MagicalDefencePower, 0.006),
        (CharacterStatusType.MaxHp, 0.004),
        (CharacterStatusType.PhysicalDefencePower, 0.006),
        (CharacterStatusType.AttackSpeed, 0.002),
    ];

    public static IEnumerable<object> Pets() =>
        from pet in Enumerable.Range(1, Gifts.Length)
        from grade in Enumerable.Range(0, MaxGrade + 1)
        let gift = Gifts[pet - 1]
        select new
        {
            Id = pet, Grade = grade, SpineName = $"pet_{pet:00}", NameKey = $"Pet_{pet}_Name", SkillId = 50000 + pet,
            StatusTypes = gift.Stat, StatusValues = gift.PerGrade * grade, ChangeStatusType = ChangeStatusType.Percent,
            SpineSize = 1.8f, IllustrateName = $"illust_pet_{pet:00}", IllustrateAtlas = "Illust_Pet", PortraitImg = $"portrait_pet_{pet:00}",
            SkillLevel = Math.Max(1, (grade + 3) / 4), MaxPlayerStatusValueRate = 0.8 + 0.02 * grade,
        };

    public static IEnumerable<object> Grades() =>
        from grade in Enumerable.Range(1, MaxGrade)
        select new { Grade = grade, Card = 5 + 5 * grade * grade / 8, Gold = Reward.Round(500 * Math.Pow(grade, 1.8)) };
}
