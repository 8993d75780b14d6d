using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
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
        Assert.True(main.IsOpened);
        Assert.False(Windows.IsOpenedWindow());

        foreach (var window in new UIWindowBase[] { list, detail, detail, list }) Windows.OpenWindow(window);
        Assert.Equal(2, list.Refreshes);
        Assert.Equal(0.78f, list.Darkness, 0.01f);
        stage.Steps(1);
        Assert.InRange(detail.Darkness, 0.05f, 0.7f);
        stage.Steps(1);
        Assert.Equal(0, detail.Darkness);
        Windows.OpenToastMessage("Hello");
        Assert.Equal(0.78f, list.Darkness, 0.01f);

        // The back key ignores the toast. The list was in the stack twice, and both entries go.
        Windows.BackWindow(null);
        Assert.False(list.IsOpened);
        stage.Steps(2);
        Assert.Equal((2, 0.78f), (detail.Refreshes, detail.Darkness));
        Assert.Equal(0, onlyBase);

        Windows.BackWindow(null);
        Assert.Equal(1, onlyBase);
        Windows.CloseWindow(main);
        Assert.True(main.IsOpened);
        var asked = false;
        Windows.BackWindow(() => asked = true);
        Assert.True(asked);
    }

    /// <summary>The login scene darkens its windows this way, because its questions stay outside the window stack.</summary>
    [Fact]
    public void A_window_darkened_after_opening_is_as_dark_as_any_other()
    {
        var question = stage.Add<DetailWindow>();
        question.OpenWindow();
        Windows.DarkenBehindFront(question);
        stage.Steps(2);
        Assert.Equal(Color.Black.WithAlpha(0.78f), question.Backdrop);
    }

    [Fact]
    public void A_window_with_nothing_to_show_closes_without_a_trace()
    {
        var list = stage.Add<ListWindow>();
        var empty = stage.Add<EmptyWindow>();
        Windows.OpenWindow(list);
        Windows.OpenWindow(empty);
        Assert.False(empty.IsOpened);
        Assert.True(Windows.IsOpenedTopWindow<ListWindow>());
        Assert.Equal(0.78f, list.Darkness, 0.01f);
    }

    [Fact]
    public void The_lobby_windows_are_restored_as_the_player_left_them()
    {
        Windows.OpenWindow(stage.Add<MainScreen>());
        Windows.OpenWindow(stage.Add<ListWindow>());
        Windows.OpenWindow(stage.Add<DetailWindow>());
        Windows.OpenCommonConfirmWindow("?", null, null);
        Windows.SaveWindowStackType();

        Windows.CloseAllWindow();
        Windows.RestoreWindowStack();
        Assert.True(Windows.IsOpenedTopWindow<DetailWindow>());
        Windows.BackWindow(null);
        Assert.True(Windows.IsOpenedTopWindow<ListWindow>());
        Assert.Empty(ClientLocalDataStore.Instance.SavedWindowTypeStack);
    }

    [Fact]
    public void A_new_window_opens_above_all_but_tutorials_messages_and_notices()
    {
        var (list, detail) = (stage.Add<ListWindow>(), stage.Add<DetailWindow>());
        Windows.OpenToastMessage("Hello");
        Windows.OpenCommonConfirmWindow("?", null, null);
        Windows.OpenWindow(detail);
        Windows.OpenWindow(list);
        string[] fromTheFront = [nameof(UIToastMessageWindow), nameof(UICommonConfirmWindow), nameof(ListWindow), nameof(DetailWindow)];
        Assert.Equal(fromTheFront, OpenFromTheFront());

        Windows.OpenWindow(detail);
        Windows.BackWindow(null);
        Assert.Equal([nameof(UIToastMessageWindow), nameof(DetailWindow), nameof(ListWindow)], OpenFromTheFront());
        Assert.True(Windows.IsOpenedTopWindow<DetailWindow>());
    }

    [Fact]
    public void A_window_uncovered_below_a_tutorial_is_refreshed()
    {
        var (list, detail) = (stage.Add<ListWindow>(), stage.Add<DetailWindow>());
        Windows.OpenWindow(list);
        Windows.OpenWindow(stage.Add<LessonWindow>());
        Windows.OpenWindow(detail);
        Windows.CloseWindow(detail);
        Assert.Equal(2, list.Refreshes);
    }

    [Fact]
    public void A_window_opened_by_an_opening_window_lies_above_it()
    {
        var list = stage.Add<ListWindow>();
        Windows.OpenWindow(stage.Add<NestingWindow>(window => window.opens = () => Windows.OpenWindow(list)));
        Assert.Equal([nameof(ListWindow), nameof(NestingWindow)], OpenFromTheFront());
        Windows.BackWindow(null);
        Assert.True(Windows.IsOpenedTopWindow<NestingWindow>());
    }

    [Fact]
    public void A_toast_does_not_refresh_the_window_below()
    {
        var list = stage.Add<ListWindow>();
        Windows.OpenWindow(list);
        Windows.OpenToastMessage("Hello");
        stage.Steps(30);
        Assert.False(Windows.IsOpenedWindow<UIToastMessageWindow>());
        Assert.Equal(1, list.Refreshes);
    }

    [Fact]
    public void A_question_is_closed_neither_by_the_back_key_nor_by_a_tap_beside_it()
    {
        Windows.OpenOptionalConfirmWindow("?", null, "Yes", null, "No", null, "");
        Windows.BackWindow(null);
        Assert.Single(Windows.GetWindowType<UIOptionalConfirmWindow>()!.closeBtns).Submit();
        Assert.True(Windows.IsOpenedTopWindow<UIOptionalConfirmWindow>());
    }

    [Fact]
    public void Controls_play_one_sound_when_they_are_used()
    {
        var window = stage.Add<ListWindow>();
        var toggle = AddControl<Toggle>(window);
        var button = AddControl<Button>(window);
        button.Object.AddComponent<UISoundController>(it => it.soundEffectType = UISoundEffectType.Button_Lock);
        Windows.OpenWindow(window);
        Windows.CloseWindow(window);
        Windows.OpenWindow(window);

        button.Submit();
        toggle.Submit();
        toggle.Submit();
        Assert.Equal([UISoundEffectType.Button_Lock, UISoundEffectType.Button_Normal],
            stage.Heard.Calls.Where(call => call.Name == nameof(IUICommonEventHandler.PlaySound)).Select(call => call.Arguments[0]));
    }

    [Fact]
    public void A_window_registers_its_tutorial_targets_once()
    {
        var window = stage.Add<ListWindow>();
        Windows.OpenWindow(window);
        window.AddTutorialFocus();
        window.AddTutorialFocus();
        stage.Steps(2);
        window.AddTutorialFocus();
        stage.Steps(2);
        Assert.Single(stage.Heard.Names, nameof(IUICommonEventHandler.AddTutorialFocus));
    }

    private static T AddControl<T>(UIWindowBase window) where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name, window.Object);
        made.AddComponent<RectNode>();
        return made.AddComponent<T>();
    }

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

    private sealed class LessonWindow : ListWindow
    {
        public override WindowLayer Layer => WindowLayer.Lesson;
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
        public override void Refresh() => BackWindow();
    }

    private sealed class MainScreen : UILobbyWindowBase
    {
        public MainScreen() => isFirstOpen = isBaseWindow = true;
    }
}
