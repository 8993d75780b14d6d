/*
 * Checks which windows the lobby opens unasked, in which order and how often. Prepare makes them
 * all due at once: it changes the player on the server, signs in, and then leaves a shop offer and
 * an interrupted battle on the device. After Enter, CloseAllInFront acts as the player, closing
 * whatever lies in the middle of the screen and returning the names in the order seen. Most
 * expectations are put together from the lists calendars and rest, with the tutorial between them
 * if it is still due.
 */
using System.Numerics;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Scenes;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks the windows that the lobby opens by itself, such as daily rewards, announcements and shop offers.</summary>
public sealed class LobbyGreetingTests : LobbyVisit
{
    /// <summary>
    /// A reward window comes before each of the two calendars, so its name appears twice and the
    /// order of the entries matters.
    /// </summary>
    private static readonly string[] calendars =
        [nameof(UIRewardInfoWindow), nameof(UIDailyAttendanceWindow), nameof(UIRewardInfoWindow), nameof(UIEventAttendanceWindow)];

    /// <summary>
    /// The last entry is the question about the interrupted battle that Prepare saves.
    /// </summary>
    private static readonly string[] rest =
        [nameof(UIServerAnnouncementWindow), nameof(UIShopOutbreakProductWindow), nameof(UIOptionalConfirmWindow)];

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_window_that_the_lobby_opens_by_itself_is_shown_exactly_once(bool skipsTutorials)
    {
        // Only the tutorial battle is learned. That is enough for daily rewards and announcements,
        // while the lobby's own tutorial is still due.
        Prepare(ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle1)!.Id);
        Enter();
        Assert.Equal([.. calendars, nameof(UITutorialWindow), .. rest], CloseAllInFront(skipsTutorials));
        // A second round without a new entry finds nothing, so no window comes back.
        Assert.Empty(CloseAllInFront(skipsTutorials));
    }

    [Fact]
    public void Players_who_skip_the_first_tutorials_get_daily_rewards_only_after_the_tutorial_battle()
    {
        // Nothing is learned, so calendars, announcements and the battle question are held back.
        // After the tutorial battle they appear, but the shop offer does not, as it was already
        // shown on the first visit.
        Prepare();
        Enter();
        Assert.Equal([nameof(UITutorialWindow), nameof(UIShopOutbreakProductWindow)], CloseAllInFront(skipsTutorials: true));

        // Stores the progress in the client and on the server, as the battle does. If it were set in the lobby, the attendance calendars would open
        // at once.
        var firstNight = new ServerTutorialProgress { tutorialId = ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle1)!.Id };
        Server.Change(1, player => player.Progress.tutorials.Add(firstNight));
        Store.SetTutorialProgress(firstNight);
        Enter();
        Assert.Equal([.. calendars, nameof(UIServerAnnouncementWindow), nameof(UIOptionalConfirmWindow)], CloseAllInFront(skipsTutorials: true));
    }

    [Fact]
    public void Each_button_highlighted_by_the_lobby_tutorial_opens_its_window()
    {
        Prepare(ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle1)!.Id);
        Enter();
        List<string> opened = [];
        // Each round does one thing: it closes another window, moves the tutorial on, or taps the
        // highlighted button. The limit of 40 ends the test if the tutorial gets stuck.
        for (var i = 0; i < 40 && opened.Count < 3; i++)
        {
            for (var step = 0; step < 10; step++) Rest();
            if (FrontWindow() is not UITutorialWindow tutorial) World.Service<Input>().Press(Key.Escape);
            else if (!tutorial.rectHoleBtn.Object.IsActive) tutorial.OnClick_Blocker();
            else
            {
                // Taps the button on the screen instead of calling its handler, so the highlighted
                // spot itself must lead to the window.
                Tap(tutorial.rectHoleBtn);
                for (var step = 0; step < 10; step++) Rest();
                opened.Add(FrontWindow()!.GetType().Name);
            }
        }

        Assert.Equal([nameof(UISummonWindow), nameof(UIEditSquadWindow), nameof(UIBattleModeWindow)], opened);
    }

    [Fact]
    public void Daily_rewards_and_announcements_after_a_battle_open_above_the_restored_windows()
    {
        Prepare([.. ClientDataStore.Instance.GetTutorials().Select(row => row.Id)]);
        // Saves the windows to restore. They are expected last in the list, which means below the
        // greetings, and they close from the stage info back to the battle mode.
        Device.SetWindowStackStage();
        Enter();
        Assert.Equal([.. calendars, .. rest, nameof(UIStageInfoWindow), nameof(UIChapterSelectWindow), nameof(UIBattleModeWindow)],
            CloseAllInFront(false));
    }

    /// <summary>Each window opens at the place where the previous one was closed, under the same finger.</summary>
    [Fact]
    public void Windows_that_open_by_themselves_stay_open_for_half_a_second_even_if_the_player_keeps_clicking()
    {
        Prepare([.. ClientDataStore.Instance.GetTutorials().Select(row => row.Id)]);
        Enter();
        // The seven entries become six names, because the reward window is listed twice. Its two
        // showings share one counter, which goes back to zero in between.
        var greetings = calendars.Concat(rest).ToHashSet();
        var seconds = greetings.ToDictionary(static name => name, static _ => 0.0);
        List<string> closedEarly = [];
        for (var frame = 0; frame < 1200; frame++)
        {
            // Taps in frames 0, 5, 10 and presses Escape in frames 2, 7, 12, so both ways of
            // closing are tried many times within half a second.
            if (frame % 5 == 0) World.Service<Input>().Tap(World.Service<Screen>().Size * new Vector2(0.5f, 0.98f));
            if (frame % 5 == 2) World.Service<Input>().Press(Key.Escape);
            World.Step(0);
            foreach (var name in greetings)
            {
                var isOpen = Windows.GetWindowType(name)!.IsOpened;
                // Compares before the counter is reset below. A window that closes after 0.3
                // seconds is reported, one that closes after 0.6 is not, and one that was already
                // closed has 0 and is not counted again.
                if (!isOpen && seconds[name] is > 0 and < 0.5) closedEarly.Add(name);
                seconds[name] = isOpen ? seconds[name] + World.Clock.UnscaledDelta : 0;
            }
        }

        Assert.Empty(closedEarly);
        // The clicks must have got through all the other windows, while the battle question stays
        // because it waits for an answer.
        Assert.Equal(rest[^1], FrontWindow()?.GetType().Name);
    }

    [Fact]
    public void Opening_the_attendance_calendar_again_shows_the_daily_calendar_and_then_the_event_calendar()
    {
        Prepare([.. ClientDataStore.Instance.GetTutorials().Select(row => row.Id)]);
        Enter();
        CloseAllInFront(skipsTutorials: false);
        Do(it => it.OnClick_OpenAttendanceWindow());
        // The reward windows are missing here, since the player only looks at the calendars again.
        Assert.Equal([nameof(UIDailyAttendanceWindow), nameof(UIEventAttendanceWindow)], CloseAllInFront(skipsTutorials: false));
    }

    [Fact]
    public void The_lobby_camp_shows_the_current_squad_even_if_it_changes_while_the_daily_rewards_are_open()
    {
        Prepare(ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattle1)!.Id);
        Enter();
        World.StepUntil(() => FrontWindow() is UIRewardInfoWindow);
        // Replaces the squad while the first reward window is open, after the lobby has been
        // entered. The camp must end up with this one hero.
        Store.battleSquad = [new() { presetId = 1, formationId = 1, characterId = 5 }];
        while (FrontWindow() is not UITutorialWindow)
        {
            World.Service<Input>().Press(Key.Escape);
            for (var i = 0; i < 10; i++) Rest();
        }

        Assert.Single(World.Scenes.FindComponents<UILobbyCampCharacter>());
    }

    [Fact]
    public void Windows_that_the_lobby_opens_automatically_still_appear_after_the_language_is_changed()
    {
        Prepare([.. ClientDataStore.Instance.GetTutorials().Select(row => row.Id)]);
        Enter();
        World.StepUntil(() => FrontWindow() is UIRewardInfoWindow);
        Do(it => it.OnClick_ChangeLanguage(SystemLanguage.Japanese));
        World.StepUntil(() => World.Scenes.FindComponent<LobbyMain>() is { } lobby && lobby != Lobby);
        // The new lobby goes on from the third entry: the daily reward and its calendar do not
        // come again.
        Assert.Equal([.. calendars[2..], .. rest], CloseAllInFront(skipsTutorials: false));
    }

    [Fact]
    public void Summoned_heroes_that_the_player_has_not_seen_are_shown_after_a_restart()
    {
        Prepare([.. ClientDataStore.Instance.GetTutorials().Select(row => row.Id)]);
        Enter();
        CloseAllInFront(skipsTutorials: false);
        Do(it => it.OnClick_CharacterSummonBtn(CommonDrawType.Character, DrawCountType.Count10, 0));
        var drawn = Store.drawnCharacters;
        // The result has not been shown at this point, so the heroes still count as unseen on the
        // next entry.
        Assert.False(Find<UICharacterDrawResultWindow>()!.IsOpened);
        // Empties the client's list, so the comparison below can succeed only if entry brings the
        // heroes back.
        Store.SetDrawnCharacters([]);
        Enter();
        // The result window can stay in front through several key presses and is then listed each
        // time, hence Distinct.
        Assert.Equal([nameof(UICharacterDrawResultWindow)], CloseAllInFront(skipsTutorials: false).Distinct());
        Assert.Equal(drawn.Select(one => one.characterId), Store.drawnCharacters.Select(one => one.characterId));
        Enter();
        Assert.Empty(CloseAllInFront(skipsTutorials: false));
    }

    /// <summary>
    /// Call before Enter. The ids in learned are the tutorials that count as finished; with none,
    /// the player is new. The server is changed before the sign-in, so that the client starts with
    /// this state.
    /// </summary>
    private void Prepare(params int[] learned)
    {
        // Takes the first product with an outbreak type. It is registered on the server and also
        // noted on the device further down.
        var offer = ClientDataStore.Instance.GetShopData().Find(row => row.EOutBreakType != ShopOutbreakType.None)!;
        Get<RegisterShopOutbreakResponse>(it => it.RegisterShopOutbreak(offer.Id));
        Server.Change(1, player => player.Progress.tutorials.AddRange(learned.Select(id => new ServerTutorialProgress { tutorialId = id })));
        Client.SignIn("rich");
        Device.AddShopOutbreakInfo(new ShopOutbreakInfo(offer.Id, offer.EOutBreakType));
        Device.SaveLastBattleSceneId(2);
    }

    /// <summary>Closes all windows in front one after another, and returns their names. Follows or skips tutorials.</summary>
    private List<string> CloseAllInFront(bool skipsTutorials)
    {
        List<string> seen = [];
        // The limit of 20 turns a window that keeps coming back into a failed comparison instead
        // of an endless loop.
        while (seen.Count < 20)
        {
            // Gives the window time to show its content, and the next one time to open.
            for (var i = 0; i < 10; i++) Rest();
            var front = FrontWindow();
            if (front is null or { isBaseWindow: true }) break;
            // A tutorial stays in front for many steps and is listed once in a row. Another window
            // is listed in each round, so one that is shown twice or does not close becomes
            // visible in the result.
            if (seen.LastOrDefault() != front.GetType().Name || front is not UITutorialWindow) seen.Add(front.GetType().Name);
            if (front is UIOptionalConfirmWindow question) question.OnClick_Cancel();
            else if (front is not UITutorialWindow tutorial) World.Service<Input>().Press(Key.Escape);
            else if (!skipsTutorials) tutorial.OnClick_Blocker();
            else
            {
                // Skipping asks for confirmation. It is given in the same round, so that question
                // does not get into the list.
                tutorial.OnClick_SkipBtn();
                Find<UIOptionalConfirmWindow>()!.OnClick_Option();
            }
        }

        return seen;
    }

    /// <summary>Returns the window that a finger in the middle of the screen would touch.</summary>
    private UIWindowBase? FrontWindow() =>
        World.Service<CanvasInput>().ObjectAt(World.Service<Screen>().Size / 2)?.GetComponentInParents<UIWindowBase>();
}
