using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public List<ServerAccountTitle> GetAccountTitles() => accountTitles;

    public void SetAccountTitles(List<ServerAccountTitle> titles) => accountTitles = titles;

    /// <summary>Whether a title of the category has been earned but not claimed yet.</summary>
    /// <param name="category">An AccountTitleCategory, or None for all titles.</param>
    public bool CheckAccountTitleAlarm(int category) =>
        ClientDataStore.Instance.GetAccountTitleData((AccountTitleCategory)category).Exists(title =>
            accountTitles.Find(one => one.id == title.Id) is var record && record is not { rewarded: true }
            && CodeHelper.GetQuestProgressCount(title, record) >= title.GoalCount);
}
