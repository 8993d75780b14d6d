/*
 * Checks how the data store takes in the account: its answers before anything is loaded, the
 * storing of the account response, the tracking of the previous level and the sign-in settings
 * kept on the device. The tests feed server objects into the store's setters and read the results
 * through its queries. Levels are expressed as experience points, for which AtLevel does the
 * conversion.
 */
using System.Reflection;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Tests.State;

public class AccountTests : StoreTests
{
    [Fact]
    public void Player_data_can_be_queried_before_the_account_is_loaded()
    {
        // Without an account the ranking is int.MinValue, while the item count and the previous
        // level are 0; none of these queries may throw.
        Assert.Equal((int.MinValue, 0, 0), (Store.GetMyBattlePowerRanking(), Store.GetItemStackCount(1), Store.PrevAccountLevel));
        Assert.False(Store.IsAlreadySignIn() || Store.IsAlreadyLogin() || Store.HasGuild());
        Assert.Equal((1, 1), (Store.GetNextBattleStageSceneId().worldDifficulty, Store.GetNextBattleStageSceneId().sceneId));
        Assert.Empty(Enum.GetValues<ContentsAlarmType>().Where(Store.CheckContentsAlarm)
            .Except([ContentsAlarmType.Squad, ContentsAlarmType.ShopFreeProduct])); // A new account has an unspent mastery point and a free product.
    }

    [Fact]
    public void Every_part_of_the_account_response_is_stored()
    {
        var answer = new GetAccountResponse
        {
            account = new() { id = 1 }, guild = new() { id = 2 }, infiniteTower = new() { floor = 3 }, alchemistDungeon = new(),
        };
        Store.SetAccountResponse(answer);

        // Compares by reference, so a part counts as stored only if a public field of the store
        // holds the very object from the response.
        var kept = typeof(ServerDataStore).GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Select(field => field.GetValue(Store)).ToHashSet(ReferenceEqualityComparer.Instance);
        // Lists the names of parts that were not kept, so a failure says what is missing.
        // Inherited fields are skipped, and so are value types, because boxing gives them a new
        // identity.
        Assert.Empty(typeof(GetAccountResponse).GetFields()
            .Where(field => field.DeclaringType == typeof(GetAccountResponse) && !field.FieldType.IsValueType)
            .Where(field => !kept.Contains(field.GetValue(answer))).Select(field => field.Name));

        ServerDataStore.Destroy();
        Assert.False(Store.IsAlreadyLogin() || Store.HasGuild());
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(7, 1)]
    public void The_previous_account_level_is_initially_0_for_new_accounts_and_1_for_existing_ones(int level, int before)
    {
        Store.SetAccountResponse(new() { account = AtLevel(level) });
        Assert.Equal((level, before), (Store.GetAccountLevel(), Store.PrevAccountLevel));
    }

    [Fact]
    public void The_previous_account_level_changes_only_when_the_account_gains_a_level()
    {
        Store.SetAccount(AtLevel(5));
        // Entries are applied one after the other: 5 to 6, then 6 to 7. The previous level is
        // therefore 6 and not the 5 from before the call.
        Store.UpdateHavingChange([new() { account = AtLevel(6) }, new() { account = AtLevel(7) }]);
        Assert.Equal(6, Store.PrevAccountLevel);

        // A drop to level 3 changes the level but keeps 6 as the previous one, and the entry
        // without an account changes neither.
        Store.UpdateHavingChange([new() { account = AtLevel(3) }, new()]);
        Assert.Equal((3, 6), (Store.GetAccountLevel(), Store.PrevAccountLevel));
    }

    [Theory]
    [InlineData(PlatformType.GUEST, "me")]
    [InlineData(PlatformType.GOOGLE, "")]
    public void The_device_remembers_how_the_player_signed_in_last(PlatformType type, string guestId)
    {
        // The platform id is the same in both cases, but only a guest sign-in may save it as the
        // guest id.
        Store.SetPlatform(new() { accountId = 1 }, new() { platformType = (int)type, platformId = "me" });
        var settings = ClientLocalDataStore.Instance;
        Assert.Equal((true, type, guestId), (settings.IsAutoLogin, settings.LastLoginPlatformType, settings.LastLoginGuestId));
        Assert.True(Store.IsAlreadySignIn());
    }

    /// <summary>
    /// A level takes 10 experience points here, so level 1 has 0 and level 7 has 60.
    /// </summary>
    internal static ServerAccount AtLevel(int level) => new() { id = 1, exp = (level - 1) * 10 };
}
