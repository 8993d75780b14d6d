/*
 * Checks which rewards UICommonDataStore returns once a battle is over, and which server it finds
 * in the local settings.
 */
using Karvex.Global;
using Karvex.Server.Protocol;
using Karvex.Tests.State;
using Karvex.UI;

namespace Karvex.Tests.UI;

public class UICommonDataStoreTests : StoreTests
{
    [Fact]
    public void The_rewards_of_a_finished_battle_can_still_be_shown_after_further_server_responses()
    {
        var facade = new UICommonDataStore();
        List<ChangeHavingResult> answer = [new() { received = true }];
        Store.UpdateHavingChange(answer);
        Assert.Same(answer, facade.GetChangeHavingResult());
        // The copy keeps its entry when the store's list is replaced or cleared, and the facade
        // must now prefer it to the store's latest change.
        facade.FinishedBattleResults = [.. answer];
        Store.UpdateHavingChange([]);
        Store.ClearHavingResult();
        Assert.True(Assert.Single(facade.GetChangeHavingResult()).received);
    }

    /// <summary>
    /// No group is called "test", so "a" is looked up in "Global". The group "live" exists but has
    /// no "c", which gives null.
    /// </summary>
    [Theory]
    [InlineData("live", "b", "live b")]
    [InlineData("test", "a", "global a")]
    [InlineData("live", "c", null)]
    public void The_server_is_taken_from_the_global_group_if_the_server_group_is_unknown(string kind, string type, string? name)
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
