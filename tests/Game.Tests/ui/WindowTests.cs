/*
 * Checks how the window controller stacks, darkens, refreshes, saves and closes windows, and which
 * sounds it requests. The tests use small window classes nested at the end, which count refreshes,
 * sit in the tutorial layer, open another window or close at once. The stage is new for each test
 * because xUnit creates a new instance of the class, but ClientLocalDataStore.Instance is static
 * and outlives it. Results come from the windows themselves, the order of the canvas's children,
 * and the calls in the stage's recorder.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class WindowTests
{
    private readonly WindowStage stage = new();

    private UIWindowController Windows => stage.Windows;

    [Fact]
    public void Closing_a_popup_returns_to_the_window_below()
    {
        var main = stage.Add<MainScreen>();
        var list = stage.Add<ListWindow>();
        var detail = stage.Add<DetailWindow>();
        var onlyBase = 0;
        Windows.onBackOnlyBaseWindow = () => onlyBase++;
        // The main screen is open without a call to OpenWindow because its constructor sets
        // isFirstOpen. The controller doesn't count this base window as an opened one.
        Assert.True(main.IsOpened);
        Assert.False(Windows.IsOpenedWindow());

        // The list is refreshed by its first and its last opening, which makes 2. Opening the
        // detail window again while it is already on top adds no refresh, so its count reaches 2
        // only after the list has closed.
        foreach (var window in new UIWindowBase[] { list, detail, detail, list }) Windows.OpenWindow(window);
        Assert.Equal(2, list.Refreshes);
        Assert.Equal(0.78f, list.Darkness, 0.01f);
        stage.Steps(1);
        // The backdrop of a covered window fades out instead of vanishing: it is partly dark after
        // one step and clear after two.
        Assert.InRange(detail.Darkness, 0.05f, 0.7f);
        stage.Steps(1);
        Assert.Equal(0, detail.Darkness);
        Windows.OpenToastMessage("Hello");
        // The toast message is now in front, but the list keeps its dark backdrop.
        Assert.Equal(0.78f, list.Darkness, 0.01f);

        // The back key ignores the toast message. The list was in the window stack twice, and both entries are removed.
        Windows.BackWindow(null);
        Assert.False(list.IsOpened);
        // The detail window is on top again, and its backdrop needs these steps to fade back in.
        stage.Steps(2);
        Assert.Equal((2, 0.78f), (detail.Refreshes, detail.Darkness));
        Assert.Equal(0, onlyBase);

        // This closes the detail window. Only the base window remains, so the callback is invoked
        // for the first time.
        Windows.BackWindow(null);
        Assert.Equal(1, onlyBase);
        // A base window ignores a request to close it, so the player is never left without a
        // screen.
        Windows.CloseWindow(main);
        Assert.True(main.IsOpened);
        var asked = false;
        // With nothing left to close, the controller calls the action that was passed in.
        Windows.BackWindow(() => asked = true);
        Assert.True(asked);
    }

    /// <summary>The login scene darkens the background this way, because its confirmation dialogs aren't in the window stack.</summary>
    [Fact]
    public void The_background_can_be_darkened_after_its_window_has_opened()
    {
        var question = stage.Add<DetailWindow>();
        question.OpenWindow();
        Windows.DarkenBehindFront(question);
        stage.Steps(2);
        // Compares the whole colour, because the backdrop must be black as well as partly
        // transparent.
        Assert.Equal(Color.Black.WithAlpha(0.78f), question.Backdrop);
    }

    [Fact]
    public void A_window_without_content_closes_immediately_and_leaves_the_previous_one_on_top()
    {
        var list = stage.Add<ListWindow>();
        var empty = stage.Add<EmptyWindow>();
        Windows.OpenWindow(list);
        // The refresh during opening calls BackWindow, and the stage's handler closes the window
        // before OpenWindow returns. The controller must cope with losing the window that it is
        // just opening.
        Windows.OpenWindow(empty);
        Assert.False(empty.IsOpened);
        Assert.True(Windows.IsOpenedTopWindow<ListWindow>());
        Assert.Equal(0.78f, list.Darkness, 0.01f);
    }

    [Fact]
    public void The_open_lobby_windows_can_be_saved_and_restored_in_the_same_order()
    {
        Windows.OpenWindow(stage.Add<MainScreen>());
        Windows.OpenWindow(stage.Add<ListWindow>());
        Windows.OpenWindow(stage.Add<DetailWindow>());
        // The dialog is in front when the stack is saved, yet the detail window is on top after
        // restoring. Only the three lobby windows come back.
        Windows.OpenCommonConfirmWindow("?", null, null);
        Windows.SaveWindowStackType();

        Windows.CloseAllWindow();
        Windows.RestoreWindowStack();
        Assert.True(Windows.IsOpenedTopWindow<DetailWindow>());
        Windows.BackWindow(null);
        Assert.True(Windows.IsOpenedTopWindow<ListWindow>());
        // Restoring must use up the saved types. They are in a static store, so leftovers would
        // still be there for a later restore.
        Assert.Empty(ClientLocalDataStore.Instance.SavedWindowTypeStack);
    }

    [Fact]
    public void A_new_window_opens_above_all_others_except_tutorials_and_messages()
    {
        var (list, detail) = (stage.Add<ListWindow>(), stage.Add<DetailWindow>());
        Windows.OpenToastMessage("Hello");
        Windows.OpenCommonConfirmWindow("?", null, null);
        Windows.OpenWindow(detail);
        Windows.OpenWindow(list);
        // The list and the detail window were opened last, but stay behind the toast message and
        // the dialog. Between themselves, the later one is in front.
        string[] fromTheFront = [nameof(UIToastMessageWindow), nameof(UICommonConfirmWindow), nameof(ListWindow), nameof(DetailWindow)];
        Assert.Equal(fromTheFront, OpenFromTheFront());

        // Opening the detail window again moves it in front of the list. The back key still closes
        // the dialog first, although the dialog was opened earlier.
        Windows.OpenWindow(detail);
        Windows.BackWindow(null);
        Assert.Equal([nameof(UIToastMessageWindow), nameof(DetailWindow), nameof(ListWindow)], OpenFromTheFront());
        Assert.True(Windows.IsOpenedTopWindow<DetailWindow>());
    }

    [Fact]
    public void Closing_a_window_refreshes_the_one_below_even_during_a_tutorial()
    {
        var (list, detail) = (stage.Add<ListWindow>(), stage.Add<DetailWindow>());
        Windows.OpenWindow(list);
        Windows.OpenWindow(stage.Add<TutorialWindow>());
        Windows.OpenWindow(detail);
        Windows.CloseWindow(detail);
        // One refresh comes from opening the list and one from closing the detail window, although
        // the tutorial window lies between them.
        Assert.Equal(2, list.Refreshes);
    }

    [Fact]
    public void A_window_opened_while_another_one_is_still_opening_appears_on_top()
    {
        var list = stage.Add<ListWindow>();
        // The list opens inside the other window's OpenWindow. When the outer call finishes, it
        // must not put its own window above the list, or the back key would close the wrong one.
        Windows.OpenWindow(stage.Add<NestingWindow>(window => window.opens = () => Windows.OpenWindow(list)));
        Assert.Equal([nameof(ListWindow), nameof(NestingWindow)], OpenFromTheFront());
        Windows.BackWindow(null);
        Assert.True(Windows.IsOpenedTopWindow<NestingWindow>());
    }

    [Fact]
    public void A_toast_message_does_not_refresh_the_window_below()
    {
        var list = stage.Add<ListWindow>();
        Windows.OpenWindow(list);
        Windows.OpenToastMessage("Hello");
        // This is long enough for the toast message to close by itself. The list keeps the single
        // refresh from its own opening.
        stage.Steps(30);
        Assert.False(Windows.IsOpenedWindow<UIToastMessageWindow>());
        Assert.Equal(1, list.Refreshes);
    }

    [Fact]
    public void A_confirmation_dialog_cannot_be_closed_with_the_back_key_or_by_clicking_outside_it()
    {
        Windows.OpenOptionalConfirmWindow("?", null, "Yes", null, "No", null, "");
        Windows.BackWindow(null);
        // Assert.Single also checks that the dialog has exactly one close button. Submitting it
        // stands for a click outside the dialog.
        Assert.Single(Windows.GetWindowType<UIOptionalConfirmWindow>()!.closeBtns).Submit();
        Assert.True(Windows.IsOpenedTopWindow<UIOptionalConfirmWindow>());
    }

    [Fact]
    public void A_button_plays_a_sound_when_clicked_but_a_toggle_plays_one_only_when_switched_on()
    {
        var window = stage.Add<ListWindow>();
        var toggle = AddControl<Toggle>(window);
        var button = AddControl<Button>(window);
        button.Object.AddComponent<UISoundController>(it => it.soundEffectType = UISoundEffectType.Button_Lock);
        // The window opens twice so that a sound attached again on the second opening would show
        // up as an extra sound per click.
        Windows.OpenWindow(window);
        Windows.CloseWindow(window);
        Windows.OpenWindow(window);
        // Discards the sounds of opening and closing, which would otherwise be counted with the
        // clicks.
        TakeSounds();

        button.Submit();
        // Of these two submits only the one that switches the toggle on makes a sound, so three
        // submits in total give two sounds.
        toggle.Submit();
        toggle.Submit();
        Assert.Equal([UISoundEffectType.Button_Lock, UISoundEffectType.Button_Normal], TakeSounds());
    }

    [Fact]
    public void Buttons_that_cannot_be_used_and_buttons_of_new_cells_make_the_usual_click()
    {
        var window = stage.Add<ListWindow>();
        var button = AddControl<Button>(window);
        button.Object.AddComponent<UISoundController>(it => it.soundEffectType = UISoundEffectType.Button_Lock);
        Windows.OpenWindow(window);
        TakeSounds();
        // The button's own sound is Button_Lock, but it gives Button_Normal both when it merely
        // looks disabled and when its click event is locked.
        button.LooksDisabled = true;
        button.Submit();
        button.OnClick.Lock(static () => { });
        button.Submit();
        Assert.Equal([UISoundEffectType.Button_Normal, UISoundEffectType.Button_Normal], TakeSounds());

        // These cells are created after the window has opened, so their buttons can't get a sound
        // from the opening. The second pass checks that another cell of the same type also clicks
        // exactly once.
        for (var i = 0; i < 2; i++)
        {
            var cell = UIHelper.CreateSlot<UISkillInfoSlot>(nameof(UISkillInfoSlot), null, window.Object)!;
            stage.Steps(1);
            cell.Object.GetComponentInChildren<Button>()!.Submit();
            Assert.Equal([UISoundEffectType.Button_Normal], TakeSounds());
        }
    }

    [Fact]
    public void Windows_that_open_by_themselves_make_a_sound_unless_they_have_a_sound_of_their_own()
    {
        // A window whose sound is None still sends a PlaySound call, with None as its argument.
        // That is why the expected list has two entries.
        var (list, detail) = (stage.Add<ListWindow>(), stage.Add<DetailWindow>(static window => window.openSound = UISoundEffectType.None));
        for (var i = 0; i < 2; i++)
        {
            foreach (var window in new UIWindowBase[] { list, detail }) Windows.OpenWindow(window);
            Assert.Equal([UISoundEffectType.Window_Normal, UISoundEffectType.None], TakeSounds());
            Windows.CloseAllWindow();
        }

        // Until the end of the test, what happens counts as caused by the player, and then opening
        // a window requests no sound.
        using var cause = stage.World.Service<Input>().SetCausedByPlayer();
        Windows.OpenWindow(list);
        Assert.Empty(TakeSounds());
    }

    [Fact]
    public void The_back_key_clicks_if_it_closes_a_window()
    {
        stage.Add<MainScreen>();
        Windows.OpenWindow(stage.Add<ListWindow>());
        TakeSounds();
        Windows.BackWindow(null);
        Assert.Equal([UISoundEffectType.Button_Normal], TakeSounds());
        // Only the base window is left, so this runs the action instead of closing anything, and
        // there is no click.
        Windows.BackWindow(static () => { });
        Assert.Empty(TakeSounds());
    }

    [Fact]
    public void A_window_registers_its_tutorial_targets_only_once()
    {
        var window = stage.Add<ListWindow>();
        Windows.OpenWindow(window);
        // Covers both kinds of repetition: two calls before the world advances, and another one
        // after the first has been processed.
        window.AddTutorialFocus();
        window.AddTutorialFocus();
        stage.Steps(2);
        window.AddTutorialFocus();
        stage.Steps(2);
        Assert.Single(stage.Recorder.Names, nameof(IUICommonEventHandler.AddTutorialFocus));
    }

    private static T AddControl<T>(UIWindowBase window) where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name, window.Object);
        made.AddComponent<RectNode>();
        return made.AddComponent<T>();
    }

    /// <summary>
    /// Returns the requested sounds in order and clears all recorded calls, not just the sounds, so
    /// each check sees only what happened since the previous one.
    /// </summary>
    private List<object?> TakeSounds()
    {
        var sounds = stage.Recorder.Calls.Where(static call => call.Name == nameof(IUICommonEventHandler.PlaySound)).Select(static call => call.Arguments[0]);
        // The query is lazy, so it has to be copied before the calls are cleared, or it would
        // yield nothing.
        List<object?> taken = [.. sounds];
        stage.Recorder.Calls.Clear();
        return taken;
    }

    /// <summary>
    /// Later children are drawn in front, so the reversed order starts at the front. Children
    /// without a window component give null and are dropped by the pattern, as are closed windows.
    /// </summary>
    private IEnumerable<string> OpenFromTheFront() =>
        from made in stage.Canvas.Object.Children.Reverse()
        let window = made.GetComponent<UIWindowBase>()
        where window is { IsOpened: true }
        select window.GetType().Name;

    private class ListWindow : UILobbyWindowBase
    {
        private Button blocker = null!;

        public int Refreshes { get; private set; }

        public Color Backdrop => blocker.TargetGraphic!.Color;

        public float Darkness => Backdrop.A;

        protected override void OnCreate()
        {
            // The blocker is the full backdrop of the test window: its graphic supplies the colour
            // that Backdrop reads, and as a close button it also receives clicks.
            blocker = AddControl<Button>(this);
            blocker.Object.Name = "Blocker";
            blocker.Object.AddComponent<Image>();
            closeBtns.Add(blocker);
        }

        public override void Refresh()
        {
            base.Refresh();
            Refreshes++;
        }
    }

    private sealed class DetailWindow : ListWindow;

    private sealed class TutorialWindow : ListWindow
    {
        public override WindowLayer Layer => WindowLayer.Tutorial;
    }

    private sealed class NestingWindow : ListWindow
    {
        public Action? opens;

        public override void OpenWindow()
        {
            base.OpenWindow();
            opens?.Invoke();
        }
    }

    private sealed class EmptyWindow : ListWindow
    {
        /// <summary>
        /// Doesn't call the base method, so Refreshes stays 0 for this window.
        /// </summary>
        public override void Refresh() => BackWindow();
    }

    private sealed class MainScreen : UILobbyWindowBase
    {
        /// <summary>
        /// The constructor sets both flags so that they already apply when the stage registers the
        /// window.
        /// </summary>
        public MainScreen() => isFirstOpen = isBaseWindow = true;
    }
}
