using System.Collections;
using System.Reflection;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed partial class LongVisitTests
{
    /// <summary>
    /// Windows to which no way in <see cref="LobbyScreens"/> leads, for example because they open by themselves or show the result of a click.
    /// </summary>
    private static readonly string[] outcomes =
    [
        nameof(UIGuildJoinWindow), nameof(UIContentsOpenWindow), nameof(UIAlchemistBuffSelectWindow), nameof(UIRewardInfoWindow),
        nameof(UIServerAnnouncementWindow), nameof(UIShopOutbreakProductWindow), nameof(UIEventAttendanceWindow),
        nameof(UICommonPurchaseConfirmWindow), nameof(UIFPSCounterWindow),
    ];

    /// <summary>Each window is tested as the first one that the player opens on that day, before any other window has requested its data.</summary>
    [Fact]
    public void Every_lobby_window_shows_current_server_data_when_opened_after_the_daily_reset()
    {
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        Server.Change(1, UseUp);
        LearnAll();
        EnterAtRest();
        CountPresents();
        foreach (var way in LobbyScreens.All) LookAlong(way);
        World.Options.FixedStart += CodeHelper.GetDailyServerInitTime() - CodeHelper.GetServerTime();
        CountPresents();
        var moment = Now;
        var seen = LookAround(moment);

        BeginAnew();
        EnterAtRest();
        CountPresents();
        var fresh = LookAround(moment);
        seen.Zip(fresh).Where(static pair => pair.First != pair.Second).Select(static pair =>
            $"{pair.First.Window}: {string.Join(", ", pair.First.Lines.Split('\n').Except(pair.Second.Lines.Split('\n')))}").MustBeNone();
        SceneWindows.Lobby.Except(seen.Select(static one => one.Window)).Except(outcomes).Where(static name => !name.EndsWith("ResultWindow"))
            .Select(static name => $"{name}: no way in {nameof(LobbyScreens)} leads there").MustBeNone();
    }

    /// <summary>Resets the client's state, like a restart of the program.</summary>
    private void BeginAnew()
    {
        var before = Store;
        ServerDataStore.Destroy();
        Store.SetPlatform(before.platform, before.platformLink);
        Store.SetAccessToken(before.accessToken);
        Store.SetAccountResponse(Client.Post<GetAccountResponse>("/account/getAccount", "{}"));
        ClientLocalDataStore.Instance.LastEventShopDay = default;
    }

    /// <summary>Looks at all windows, each time at the same moment and with the same client state.</summary>
    private List<(string Window, string Lines)> LookAround(DateTime moment)
    {
        var known = typeof(ServerDataStore).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(static field => !field.IsInitOnly).ToDictionary(static field => field, field => CopyOf(field.GetValue(Store)));
        return [.. LobbyScreens.All.Select(way =>
        {
            foreach (var (field, value) in known) field.SetValue(Store, CopyOf(value));
            World.Options.FixedStart += moment - Now;
            return LookAlong(way);
        })];
    }

    private (string Window, string Lines) LookAlong(Action<IUILobbyEventHandler>[] way)
    {
        Windows.CloseAllWindow();
        foreach (var action in way) Do(action);
        var window = Windows.Top is { isBaseWindow: false } top ? top : Find<UILobbyMainWindow>()!;
        return (window.Object.Name, Shown(window.GetType()));
    }

    private static object? CopyOf(object? value) => value is IList ? Activator.CreateInstance(value.GetType(), value) : value;
}
