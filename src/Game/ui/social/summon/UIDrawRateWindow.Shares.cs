namespace Karvex.UI.Window;

/// <summary>Shows the probabilities of the heroes or pets. All heroes or pets are equally likely, except for the featured one.</summary>
public sealed partial class UIDrawRateWindow
{
    /// <summary>The only grade whose table rows are used, so that each pet is listed once.</summary>
    private const int FirstPetGrade = 1;

    /// <summary>Returns the heroes or pets with their probabilities, the featured one first.</summary>
    private List<Share> GetShares()
    {
        var everybody = GetEverybody();
        var featured = pickupId == 0 ? 0 : dataStore.GetSummonPickupRotation().Find(one => one.id == pickupId)?.did ?? 0;
        if (featured == 0) return everybody.ConvertAll(one => one with { Percent = Cut(100f / everybody.Count) });
        var share = dataStore.GetGameConfigInt("PickupCharacterDrawRate") / 10000f;
        return
        [
            .. from one in everybody
               let isFeatured = one.Id == featured
               orderby isFeatured descending, one.Id
               select one with { IsFeatured = isFeatured, Percent = Cut((isFeatured ? share : (1 - share) / (everybody.Count - 1)) * 100) },
        ];
    }

    private List<Share> GetEverybody() => IsPet
        ? [.. dataStore.GetPetData().Where(pet => pet.Grade == FirstPetGrade).Select(pet => new Share(pet.Id, pet.NameKey, pet.SpineName))]
        : [.. dataStore.GetCharacterDataAll().Where(hero => hero.Drawable == 1).Select(hero => new Share(hero.Id, hero.NameKey, hero.SpineName))];

    /// <summary>Truncates a percentage to four decimals.</summary>
    private static float Cut(float percent) => MathF.Truncate(percent * 10000) / 10000;

    private readonly record struct Share(int Id, string NameKey, string SpineName, float Percent = 0, bool IsFeatured = false);
}
