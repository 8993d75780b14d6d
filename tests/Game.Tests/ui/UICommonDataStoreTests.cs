using Karvex.Global;
using Karvex.Server.Protocol;
using Karvex.Tests.State;
using Karvex.UI;

namespace Karvex.Tests.UI;

public class UICommonDataStoreTests : StoreTests
{
    [Fact]
    public void A_finished_battle_shows_its_rewards_after_further_responses()
    {
        var facade = new UICommonDataStore();
        List<ChangeHavingResult> answer = [new() { received = true }];
        Store.UpdateHavingChange(answer);
        Assert.Same(answer, facade.GetChangeHavingResult());
        facade.FinishedBattleResults = [.. answer];
        Store.UpdateHavingChange([]);
        Store.ClearHavingResult();
        Assert.True(Assert.Single(facade.GetChangeHavingResult()).received);
    }

    [Theory]
    [InlineData("live", "b", "live b")]
    [InlineData("test", "a", "global a")]
    [InlineData("live", "c", null)]
    public void A_server_of_an_unknown_kind_is_taken_from_the_global_group(string kind, string type, string? name)
    {
        var settings = ClientLocalDataStore.Instance;
        settings.SetServerInfos(
        [
            new() { kind = "live", servers = [new() { type = "b", name = "live b" }] },
            new() { kind = "Global", servers = [new() { type = "a", name = "global a" }] },
        ]);
        (settings.ServerKind, settings.LastSelectedServerType) = (kind, type);
        Assert.Equal(name, new UICommonDataStore().GetCurrentServerInfo()?.name);
    }
}
