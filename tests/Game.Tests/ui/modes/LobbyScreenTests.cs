/*
 * Checks the main lobby window and the small parts shown in it: entrance points, guide quest,
 * menu, chat line and banners. Tests put account and quest data into Store, open the window or
 * create a single part with Make, and then compare what is shown and which calls were recorded.
 * Much of this behaviour depends on time, so the tests advance the world with World.Step for one
 * frame or with Wait for a number of seconds. The expected positions and countdowns depend on the
 * exact number of steps.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class LobbyScreenTests : ModeScreenTests
{
    /// <summary>
    /// Evaluated anew on each use, in the milliseconds that the server data uses.
    /// </summary>
    private static long Now => new DateTimeOffset(CodeHelper.UtcNow).ToUnixTimeMilliseconds();

    [Fact]
    public void Entrance_points_recharge_one_by_one_up_to_the_maximum()
    {
        // Two points are due, and one is added per step: 57, 58, 59. With a period of 300 seconds,
        // 200 remain until the third; 1.1 seconds of steps bring the display to 03:18.
        var period = DataStore.GetGameConfigInt("EntrancePointChargePeriodSecond");
        // Two recharge periods have passed while the player was away.
        Store.SetAccount(new() { entrancePoint = 57, entrancePointMax = 60, entrancePointChargeTime = Now - (2 * period + 100) * 1000L });
        var window = Open<UILobbyMainWindow>();
        Assert.Equal("57/60", window.entrancePointText.Text);
        World.Step(0);
        Assert.Equal("58/60", window.entrancePointText.Text);
        Wait(1);
        Assert.Equal("59/60", window.entrancePointText.Text);
        Assert.Equal("03:18", window.entranceChargeText.Text);
        // A full period is more than the remaining time, so the last point arrives. At the maximum
        // the countdown is hidden.
        Wait(period);
        Assert.False(window.entranceChargeText.Object.IsActive);
        Assert.Equal("60/60", window.entrancePointText.Text);
    }

    /// <summary>The window is refreshed after many responses, which must not credit the same period again.</summary>
    [Fact]
    public void Refreshing_the_lobby_window_does_not_credit_recharged_entrance_points_twice()
    {
        var period = DataStore.GetGameConfigInt("EntrancePointChargePeriodSecond");
        // Again two points are due. The maximum is far above them, so a point credited twice would
        // show up and not be cut off by the limit.
        Store.SetAccount(new() { entrancePoint = 2, entrancePointMax = 60, entrancePointChargeTime = Now - (2 * period + 100) * 1000L });
        var window = Open<UILobbyMainWindow>();
        for (var i = 0; i < 10; i++)
        {
            World.Step(0);
            window.Refresh();
        }

        // Checks the account in Store as well as the text, because the credit is written back
        // there and a later refresh starts from it.
        Assert.Equal(("4/60", 4), (window.entrancePointText.Text, Store.account.entrancePoint));
    }

    [Theory]
    [InlineData(0, "(0/1)", "OnClick_GuideQuestShortcutBtn(StageClear)")]
    [InlineData(5, "(1/1)", "OnClick_QuestReward(1001)")]
    public void Clicking_the_guide_quest_claims_its_reward_or_shows_where_to_complete_it(int progress, string count, string call)
    {
        // Quest 1001 must be chosen although 1002 comes first. Its progress is shown no higher
        // than its goal, so 5 reads as 1/1.
        Store.SetQuests([new() { id = 1002 }, new() { id = 1001, progressCount = progress }, new() { id = 101 }]);
        var window = Open<UILobbyMainWindow>();
        Assert.Contains(count, window.guideQuestCountText.Text);
        Assert.Equal(progress == 0, window.guideShortcutObj.IsActive);
        window.OnClick_GuideQuest();
        Assert.Equal([call], Calls);
        // With 1001 rewarded, only 101 is left, which doesn't count as a guide quest, so the whole
        // box disappears.
        Store.SetQuests([new() { id = 1001, rewarded = 1 }, new() { id = 101 }]);
        window.Refresh();
        Assert.False(window.guideQuestObj.IsActive);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_pending_friend_request_shows_notification_dots_on_the_menu_button_and_the_friends_button(int waiting)
    {
        Store.SetReceivedFriendRequestList([.. Enumerable.Range(1, waiting).Select(id => new ServerFriendInfo { id = (ulong)id })]);
        var window = Open<UILobbyMainWindow>();
        // The menu is opened first because the friends entry is looked up among its cells.
        window.OnClick_OpenSubMenu();
        var menu = window.Object.GetComponentsInChildren<UIContentsAlarm>().Find(alarm => alarm.alarmType == ContentsAlarmType.SubMenu)!;
        var friends = CellsOf<UIMainSubMenuSlot>(window).Find(entry => entry.subMenuType == MainSubMenuType.Friend)!;
        Assert.Equal((waiting > 0, waiting > 0), (menu.alarmImage!.Enabled, friends.contentsAlarm.alarmImage!.Enabled));
    }

    [Fact]
    public void The_lobby_menu_contains_all_entries_except_the_season_pass()
    {
        var window = Open<UILobbyMainWindow>();
        Assert.False(window.subMenuObj.IsActive);
        window.OnClick_OpenSubMenu();
        var entries = CellsOf<UIMainSubMenuSlot>(window);
        Assert.Equal([MainSubMenuType.CollectBook, MainSubMenuType.Friend, MainSubMenuType.Community,
            MainSubMenuType.Attendance, MainSubMenuType.Notice],
            entries.Select(entry => entry.subMenuType));
        // Gives the menu time to finish opening before an entry is pressed. The wait after the
        // press likewise lets it close.
        Wait(1);
        entries[0].btn.Submit();
        Assert.Contains("OnClick_OpenCollectionBook()", Calls);
        Wait(1);
        Assert.False(window.subMenuObj.IsActive);
        window.OnClick_OpenSubMenu();
        // The result says whether there was an open menu to close, so a second call right after
        // the first returns false.
        Assert.True(window.TryCloseSubMenu());
        Assert.False(window.TryCloseSubMenu());
    }

    [Fact]
    public void Clicking_a_button_beside_the_open_lobby_menu_closes_the_menu_and_presses_the_button()
    {
        var window = Open<UILobbyMainWindow>();
        // Makes sure that the button can be pressed, whatever state the window gave it.
        window.seasonPassBtn.SetEnable(true);
        window.OnClick_OpenSubMenu();
        Wait(1);
        var rect = window.seasonPassBtn.Rect;
        // The middle of the button is converted from its own space to the world and then to the
        // screen, since a tap is given in screen coordinates.
        var middle = System.Numerics.Vector2.Transform((rect.Min + rect.Max) / 2, rect.Object.ToWorld);
        var point = Canvas.GetComponent<Engine.UI.Canvas>()!.Camera!.WorldToScreen(new(middle, 0));
        // Uses a real tap instead of Submit, so that the open menu gets its chance to intercept
        // the input.
        World.Service<Input>().Tap(new(point.X, point.Y));
        Wait(1);
        Assert.Contains("OnClick_OpenSeasonPassWindow()", Calls);
        Assert.False(window.subMenuObj.IsActive);
    }

    [Theory]
    [InlineData("0123456789", "abcdefghijklmnopqrst", "abcdefghijkl...")]
    [InlineData("Mira", "an idiot, IDIOT", "an *****, *****")]
    [InlineData("Mira", "IDIOT", "IDIOT")]
    [InlineData("Mira", "come closer", "come closer")]
    [InlineData("Mira", "화면이 꺼져요", "화면이 꺼져요")]
    [InlineData("Mira", "<#FF0000>red", "<#FF0000>red")]
    [InlineData("a name that is much too long", "hello", "...")]
    public void The_lobby_shows_the_latest_chat_message_for_a_few_seconds_and_shortens_it_to_one_line(string name, string message, string shown)
    {
        var ticker = Make<UIOneLineChat>("Slot/UIOneLineChat");
        // The limit covers the name, the separator and the message: 10 + 3 + 12 characters make
        // 25, and the rest becomes dots. A name of 28 characters leaves no room for the message at
        // all.
        ticker.maxMsgCount = 25;
        Assert.False(ticker.Object.IsActive);
        ticker.SetText(name, message, isGuildText: false);
        // Word joiners (U+2060) are invisible, so they are removed to compare only what the player
        // sees.
        Assert.EndsWith($" : {shown}", ticker.text.Text.Replace("\u2060", ""));
        // One second before the end of the period the line is still there; two seconds later, one
        // second past the end, it is gone.
        Wait(ticker.showPeriod - 1);
        Assert.True(ticker.Object.IsActive);
        Wait(2);
        Assert.False(ticker.Object.IsActive);
        // With the option switched off, even a new message must not bring the line back.
        ClientLocalDataStore.Instance.ShowOneLineChat = false;
        ticker.SetText(name, message, isGuildText: true);
        Assert.False(ticker.Object.IsActive);
    }

    [Fact]
    public void Lobby_banners_advance_automatically_and_start_again_after_the_last_one()
    {
        var window = Open<UILobbyMainWindow>();
        var list = window.scroller.GetComponent<Engine.UI.RecyclingList>()!;
        Wait(6);
        Assert.Equal(1, list.ScrollPosition);
        CellsOf<UILobbyBannerCellView>(window).Last().OnClick_Banner();
        Assert.Equal(["OnClick_LobbyBanner(2)"], Calls);
        Wait(4);
        // There are two banners, so the advance after the second one returns to position 0.
        Assert.Equal(0, list.ScrollPosition);

        // The other banner is for a package that is sold only once.
        var product = DataStore.GetLobbyBanners().Find(banner => banner.LinkId != 0)!.LinkId;
        // Once the package has been bought, its banner is dropped and one row remains.
        Store.SetShopBuyCount([new() { productId = product, buyCount = 1 }]);
        window.Refresh();
        Assert.Equal(1, window.scroller.RowCount);
    }

    [Fact]
    public void The_picture_slider_loops_endlessly()
    {
        var strip = Make<LoopingBannerSlider>("Slot/UILoopingBanner");
        World.Step(0);
        // The strip holds two more children than there are pictures, which lets it run past either
        // end. Each is 420 wide, so picture 1 sits at offset 420 and picture 2 at 840.
        Assert.Equal(strip.bannerImages.Count + 2, strip.content.Children.Count);
        Assert.Equal(420, strip.scrollRect.Offset.X);
        Wait(strip.autoSlideInterval + 1);
        Assert.Equal((2, 840), (strip.CurrentIndex, strip.scrollRect.Offset.X));
        Wait(strip.autoSlideInterval + 1);
        Assert.Equal((1, 420), (strip.CurrentIndex, strip.scrollRect.Offset.X));
        // Simulates a drag to the left of picture 1. Offset 30 is nearest to the child at 0, which
        // stands for the last picture, so the strip must settle on picture 2 at 840.
        strip.scrollRect.Offset = new(30, 0);
        Wait(1);
        Assert.Equal((2, 840), (strip.CurrentIndex, strip.scrollRect.Offset.X));
    }

    /// <summary>
    /// At 2 seconds the strip rests on picture 1. At 4.2 seconds it is already moving to picture 2.
    /// In the last case offset 700 is nearer to 840 than to 420, so picture 2 is chosen.
    /// </summary>
    [Theory]
    [InlineData(2, 420, 1)]
    [InlineData(4.2f, 420, 2)] // While the strip is sliding.
    [InlineData(0.1f, 700, 2)] // While the strip is dragged.
    public void A_picture_slider_that_was_hidden_continues_with_the_same_picture(float moment, float offset, int picture)
    {
        var strip = Make<LoopingBannerSlider>("Slot/UILoopingBanner");
        World.Step(0);
        strip.scrollRect.Offset = new(offset, 0);
        Wait(moment);
        // Hidden and shown again without a step in between, so an interrupted slide or drag has to
        // be settled when the strip is reactivated.
        strip.Object.IsActive = false;
        strip.Object.IsActive = true;
        Wait(1);
        Assert.Equal((picture, picture * 420), (strip.CurrentIndex, strip.scrollRect.Offset.X));
        Wait(strip.autoSlideInterval);
        // Works for two pictures only: 3 - picture turns 1 into 2 and 2 into 1. It shows that the
        // automatic advance has resumed.
        Assert.Equal(3 - picture, strip.CurrentIndex);
    }

    /// <summary>
    /// Counts ten steps to a second, so the tests rely on a step of a tenth of a second. A fraction
    /// of a step is rounded up, and zero or less does nothing.
    /// </summary>
    private void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 10; i++) World.Step(0);
    }
}
