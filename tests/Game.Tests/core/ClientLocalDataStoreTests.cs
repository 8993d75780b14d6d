/*
 * Checks the player settings kept in the world's `KeyValueStore`: defaults and repairs applied on
 * reading, what outlasts a restart or a reset, and how values such as the server, window stack and
 * emblem are derived. Tests either write raw keys to the store before reading through `Settings`,
 * or set properties and read them back. `Settings` fetches the singleton anew at each use, so
 * after `Destroy` the next access works with a new instance.
 */
using System.Globalization;
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public class ClientLocalDataStoreTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });

    private static ClientLocalDataStore Settings => ClientLocalDataStore.Instance;

    /// <summary>
    /// Null means that the key is absent. A missing switch counts as on, so a saved step of 0
    /// becomes 1; 0 survives only in the case where the switch is saved as 0.
    /// </summary>
    [Theory]
    [InlineData(null, null, 1)]
    [InlineData(0, null, 1)]
    [InlineData(2, null, 2)]
    [InlineData(0, 0, 0)]
    public void A_saved_battle_speed_of_0_becomes_1_if_speed_up_is_switched_on(int? step, int? isSpeedUp, int expected)
    {
        var store = world.Service<KeyValueStore>();
        if (step != null) store.Set("BattleSpeedUpStep", step.Value);
        if (isSpeedUp != null) store.Set("IsBattleSpeedUp", isSpeedUp.Value);
        Assert.Equal(expected, Settings.BattleSpeedUpStep);
    }

    [Fact]
    public void An_unknown_saved_language_is_replaced_by_the_system_language()
    {
        world.Service<KeyValueStore>().Set("SystemLanguage", 12345);
        Assert.Equal(DeviceLanguage.Choose(Device.Culture), Settings.SystemLanguage);
    }

    /// <summary>
    /// A script in the culture name outranks the region: zh-Hans-HK is Simplified although zh-HK is
    /// Traditional. Thai falls back to English.
    /// </summary>
    [Theory]
    [InlineData("ko-KR", SystemLanguage.Korean)]
    [InlineData("zh-CN", SystemLanguage.ChineseSimplified)]
    [InlineData("zh-Hans-HK", SystemLanguage.ChineseSimplified)]
    [InlineData("zh-HK", SystemLanguage.ChineseTraditional)]
    [InlineData("zh-Hant", SystemLanguage.ChineseTraditional)]
    [InlineData("th-TH", SystemLanguage.English)]
    public void The_first_text_language_depends_on_the_language_of_the_device(string device, SystemLanguage expected) =>
        Assert.Equal(expected, DeviceLanguage.Choose(new CultureInfo(device)));

    [Fact]
    public void Settings_survive_a_restart_but_only_some_of_them_survive_a_reset()
    {
        Settings.BgmVolume = 0.25f;
        Settings.EffectVolume = 0.5f;
        Settings.LastNoticeTime = new(2024, 3, 9, 22, 0, 0);
        Settings.LastLoginGuestId = "secret";
        // The difficulty must be selected before the scene id is saved, since the value read back
        // with scene 12 is this 3.
        Settings.SelectedWorldDifficulty = 3;
        Settings.SaveLastBattleSceneId(12);
        // Dropping the instance simulates a restart, so the values below must come from the store.
        // The notice time returns as a bare date, without its 22:00.
        ClientLocalDataStore.Destroy();

        Assert.Equal((0.25f, 0.5f, "secret"), (Settings.BgmVolume, Settings.EffectVolume, Settings.LastLoginGuestId));
        Assert.Equal(new DateTime(2024, 3, 9), Settings.LastNoticeTime);
        Assert.Equal((12, 3), (Settings.GetLastBattleSceneId(), Settings.GetLastBattleDifficulty()));
        Assert.False(world.Service<KeyValueStore>().Has("LastLoginPlatformId"));

        // The music volume stays at 0.25, whereas the effect volume returns to 1, the scene id to
        // 0 and the difficulty to 1.
        Settings.Reset();
        Assert.Equal((0.25f, 1f), (Settings.BgmVolume, Settings.EffectVolume));
        Assert.Equal((0, 1), (Settings.GetLastBattleSceneId(), Settings.GetLastBattleDifficulty()));
    }

    /// <summary>
    /// Country lists are split at commas without trimming, so "KR, JP" does not match "JP". The
    /// fallback is found by its type "global", not by its country, and is not remembered, which
    /// leaves a later choice open.
    /// </summary>
    [Theory]
    [InlineData("KR,JP", "JP", "near", "near")]
    [InlineData("KR, JP", "JP", "global", "")]
    [InlineData("KR,JP", "FR", "global", "")]
    public void The_game_server_is_chosen_by_country_and_remembered_unless_it_is_the_global_fallback(
        string countries, string country, string chosen, string remembered)
    {
        Settings.SetServerInfos([new()
        {
            kind = "live",
            servers = [new() { type = "near", country = countries }, new() { type = "global", country = "US" }],
        }]);
        (Settings.ServerKind, Settings.Country) = ("live", country);
        Assert.Equal(chosen, Settings.GetCurrentServerInfo()?.type);
        Assert.Equal(remembered, Settings.LastSelectedServerType);
    }

    [Fact]
    public void The_saved_list_of_open_windows_is_restored_from_bottom_to_top()
    {
        Settings.PushWindowTypeStack("Old");
        // Saving replaces the earlier "Old" entry and leaves out the toast window. The names are
        // passed from top to bottom and come back reversed, so the lobby is the first to be taken
        // from the stack.
        Settings.SaveWindowTypeStack(["UIToastMessageWindow", "UIStageInfoWindow", "UILobbyMainWindow"]);
        Assert.Equal(["UILobbyMainWindow", "UIStageInfoWindow"], Settings.SavedWindowTypeStack);
        Settings.SetWindowStackStage();
        Assert.Equal("UILobbyMainWindow", Settings.SavedWindowTypeStack.Peek());
    }

    [Fact]
    public void A_guild_emblem_is_encoded_as_its_pattern_followed_by_its_background()
    {
        // The background is set first to show that the order of the calls does not affect the
        // "pattern@background" text.
        Settings.SetGuildEmblem(Karvex.Misc.GuildEmblemImageType.Background, 7);
        Settings.SetGuildEmblem(Karvex.Misc.GuildEmblemImageType.Pattern, 3);
        Assert.Equal("3@7", Settings.GetEmblemInfoStr());
    }
}
