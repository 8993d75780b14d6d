using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Table lookups for account levels, masteries, titles and portraits.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientAccountExp> accountExpData = new();
    private Table<ClientMasteryData> masteryData = new();
    private Table<ClientAccountTitle> accountTitles = new();
    private Table<ClientProfilePortrait> profilePortraits = new();

    public List<ClientAccountExp> GetAccountExpData() => accountExpData.Rows;

    /// <summary>Returns the account level for the given total experience, at least 1.</summary>
    public int GetAccountLevel(int exp)
    {
        var level = 1;
        foreach (var row in accountExpData.Rows)
            if (exp >= row.AccumulateExp && row.Level > level) level = row.Level;
        return level;
    }

    /// <summary>Returns the highest level, which is in the last row because the table is in ascending order.</summary>
    public int GetAccountMaxLevel() => accountExpData.Rows[^1].Level;

    public ClientMasteryData? GetMasteryData(int id) => masteryData.First(static row => row.Id, id);

    public List<ClientMasteryData> GetMasteryCategoryAll(MasteryCategory category) =>
        masteryData.All(static row => row.ECategory, category);

    public ClientMasteryData? GetMasteryDataEffectType(MasteryEffectType effectType) =>
        masteryData.First(static row => row.EEffectType, effectType);

    /// <summary>Returns the titles of a category, or all titles for None.</summary>
    public List<ClientAccountTitle> GetAccountTitleData(AccountTitleCategory selectedCategory) =>
        selectedCategory == AccountTitleCategory.None
            ? accountTitles.Rows
            : accountTitles.All(static row => row.ECategory, selectedCategory);

    public List<ClientProfilePortrait> GetProfilePortraitData() => profilePortraits.Rows;

    public ClientProfilePortrait? GetProfilePortraitData(int portraitId) =>
        profilePortraits.First(static row => row.Id, portraitId);
}
