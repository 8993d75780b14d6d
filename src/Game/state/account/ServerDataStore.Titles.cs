using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    public List<ServerAccountTitle> GetAccountTitles() => accountTitles;

    public void SetAccountTitles(List<ServerAccountTitle> titles) => accountTitles = titles;

    /// <summary>A title of the category is earned but not claimed yet.</summary>
    /// <param name="category">An AccountTitleCategory; None asks for all.</param>
    public bool CheckAccountTitleAlarm(int category) =>
        ClientDataStore.Instance.GetAccountTitleData((AccountTitleCategory)category).Exists(title =>
            !accountTitles.Exists(one => one.id == title.Id && one.rewarded)
            && CodeHelper.GetQuestProgressCount(title, null) >= title.GoalCount);
}
