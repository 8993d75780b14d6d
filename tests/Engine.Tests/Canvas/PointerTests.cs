/*
 * Feeds simulated touches, mouse moves, wheel turns and key presses into a canvas and checks which
 * objects react to them. A test typically builds objects with the fixture's helpers, lets handlers
 * append words to the shared list, steps some frames and compares the list with the expected
 * order. The number of frames between two inputs is part of each scenario, because a press that
 * follows an earlier press or a change on the screen too soon is expected to be ignored.
 * TapsUntilSomethingIsPressed measures such a waiting time in taps, while Probe logs pointer
 * callbacks and Recorder logs draw calls.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests.Canvas;

public class PointerTests : CanvasFixture
{
    /// <summary>Enough frames between two clicks in the same place for them not to count as a double click.</summary>
    private const int DoubleClick = 30;

    /// <summary>
    /// Handlers append to this list, so it shows both the number and the order of events. xUnit
    /// creates a new instance of the class for each test case, so the list starts empty.
    /// </summary>
    private readonly List<string> seen = [];

    [Fact]
    public void A_click_reaches_only_the_topmost_object()
    {
        // The tap at 510 lies on both buttons, and the one added later is in front.
        var below = AddButton("below", 500, 500);
        var above = AddButton("above", 520, 500);
        below.OnClick.Add(() => seen.Add("below"));
        above.OnClick.Add(() => seen.Add("above"));
        Tap(510, 500);
        // A button that is not interactable still blocks what lies behind it, so the second tap
        // adds nothing to the list.
        above.IsInteractable = false;
        Tap(510, 500);
        Assert.Equal(["above"], seen);
        Assert.True(World.Service<CanvasInput>().IsOverCanvas());

        // Once its image is no longer a touch target, the same tap passes through to the button
        // below.
        above.GetComponent<Image>()!.IsTouchTarget = false;
        Step(DoubleClick);
        Tap(510, 500);
        Assert.Equal(["above", "below"], seen);
        Tap(1500, 100);
        Assert.False(World.Service<CanvasInput>().IsOverCanvas());
        Assert.Null(World.Service<CanvasInput>().Selected);
    }

    [Fact]
    public void An_exception_in_a_click_handler_is_logged_and_the_next_click_works()
    {
        // The handler's exception must not leave Step, or the loop would end at the first click.
        // ThrowFaults is therefore left unset in these options.
        var world = new World(new WorldOptions { FixedStep = 0.02f });
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<UI.Canvas>(it => it.Camera = camera);
        var clicks = 0;
        var button = new SceneObject("button", canvas);
        // The taps at 960, 540 hit the middle of a 1920 by 1080 screen, where this image must lie.
        button.AddComponent<Image>().Rect.Size = new(100, 100);
        button.AddComponent<Button>().OnClick.Add(() =>
        {
            if (++clicks == 1) throw new InvalidOperationException("sold out");
        });
        using var errors = new LogEntries();
        for (var i = 0; i < 2; i++)
        {
            world.Service<Input>().Tap(new(960, 540));
            for (var frame = 0; frame < 4; frame++) world.Step(0);
        }

        Assert.Equal(2, clicks);
        // Assert.Single also proves that the second click logged no further error.
        Assert.Contains("sold out", Assert.Single(errors));
    }

    [Fact]
    public void Buttons_that_are_disabled_or_clipped_away_receive_no_clicks()
    {
        var group = Add<CanvasGroup>("group", 500, 500, 400, 400);
        // Child positions count from the lower left corner of the group. The group spans 300 to
        // 700, so 200 inside it is 500 on the screen.
        var button = AddButton("button", 200, 200, group.Object);
        button.OnClick.Add(() => seen.Add("click"));
        group.IsInteractable = false;
        Tap(500, 500);
        Assert.Empty(seen);
        group.IsInteractable = true;
        Tap(500, 500);
        Assert.Single(seen);

        group.Object.AddComponent<Clip>();
        // The button's centre is now at 300 + 390 = 690, so part of it extends past the group's
        // edge at 700. A tap at 690 counts, but one at 705 hits the part that is clipped away.
        button.Rect.AnchoredPosition = new(390, 200);
        Tap(690, 500);
        Assert.Equal(2, seen.Count);
        Tap(705, 500);
        Assert.Equal(2, seen.Count);
    }

    [Fact]
    public void A_drag_is_not_a_click_and_reports_the_object_it_ends_on()
    {
        var target = Add<Image>("target", 900, 500, 100, 100);
        // The probe writes into the test's own list instead of the one it creates for itself.
        var source = Add<Image>("source", 500, 500, 100, 100).Object.AddComponent<Probe>(probe => probe.Seen = seen);
        Input.Drag(new(500, 500), new(900, 500), 4);
        while (!Input.IsIdle) Step();
        Step();
        // The drag in 4 moves gives four "drag" entries. No "click" follows "up", and the name at
        // the end comes from the object under the pointer at that moment.
        Assert.Equal("down, begin, drag, drag, drag, drag, up, end on target", string.Join(", ", seen));
        Assert.True(target.Exists() && source.Exists());

        seen.Clear();
        Tap(500, 500);
        Assert.Equal(["down", "up", "click"], seen);
    }

    [Fact]
    public void A_drag_ends_without_a_drop_target_when_the_window_loses_focus()
    {
        Add<Image>("target", 900, 500, 100, 100);
        Add<Image>("source", 500, 500, 100, 100).Object.AddComponent<Probe>(probe => probe.Seen = seen);
        Input.TouchDown(new(500, 500));
        Step();
        Input.TouchMove(new(900, 500));
        Step();
        // The finger is over the target at this point, but losing the focus must end the drag with
        // no entered object, which leaves the name after "end on" empty.
        Input.LoseFocus();
        Step();
        Assert.Equal(["down", "begin", "drag", "up", "end on "], seen);
    }

    [Fact]
    public void A_button_looks_normal_again_after_the_finger_is_lifted()
    {
        var button = AddButton("button", 500, 500);
        var texture = new Texture("skins", 1, 1, () => new byte[4]);
        // Both sprites show the same pixel of the same texture, so Assert.Same can distinguish
        // them only by reference.
        var (normal, touched) = (new Sprite("normal", texture, 0, 0, 1, 1), new Sprite("touched", texture, 0, 0, 1, 1));
        button.Skin = new(normal, touched, touched, null, null);
        Input.TouchDown(new(500, 500), finger: 1);
        Step();
        Assert.Same(touched, button.GetComponent<Image>()!.Sprite);
        Input.TouchUp(new(500, 500), finger: 1);
        Step(2);
        Assert.Same(normal, button.GetComponent<Image>()!.Sprite);
    }

    [Fact]
    public void Dragging_a_list_releases_the_pressed_button_without_a_click()
    {
        var list = Add<TouchArea>("list", 500, 500, 300, 500).Object.AddComponent<Scroll>();
        list.Content = Add<Image>("content", 0, 0, 300, 900, list.Object).Rect;
        // The content is 900 high and hangs from the list's top edge at 750, so its lower edge is
        // at -150. The button at 650 thus appears at 500, under the finger.
        var button = AddButton("button", 150, 650, list.Content.Object);
        (button.Content, button.PressDepth) = (new SceneObject("face", button.Object).AddComponent<RectNode>(), 5);
        button.OnClick.Add(() => seen.Add("click"));
        var place = new Vector2(500, 500);
        Input.TouchDown(place);
        Step(2);
        // While the button is pressed, its content is lowered by the press depth of 5.
        Assert.Equal(-5, button.Content.AnchoredPosition.Y);
        // Moving 20 units is enough to turn the press into a drag of the list. The button must
        // come up while the finger is still down, and lifting the finger later must not count as a
        // click.
        Input.TouchMove(place + new Vector2(0, 20));
        Step(2);
        Assert.Equal(0, button.Content.AnchoredPosition.Y);
        Input.TouchUp(place + new Vector2(0, 20));
        Step(2);
        Assert.Empty(seen);
    }

    [Fact]
    public void Objects_on_the_overlay_layer_are_drawn_above_a_darkened_screen_and_can_be_clicked()
    {
        World.Scenes.FindComponent<Camera>()!.LayerMask = 1 << Layers.UI;
        // This camera has the higher order, so what it draws comes after, and therefore on top of,
        // the picture of the first camera.
        new SceneObject("over").AddComponent<Camera>(camera => (camera.LayerMask, camera.Order) = (1 << Layers.OverUI, 1));
        var drawn = new List<string>();
        World.Service<Renderer>().Painter = new(new Recorder(drawn));
        var focus = AddButton("focus", 500, 500);
        focus.OnClick.Add(() => seen.Add("focus"));
        // The recorder logs texture names, so the button needs a texture with a name of its own.
        // The darkening image has no sprite and appears as "blank".
        focus.GetComponent<Image>()!.Sprite = new("focus", new("focus", 1, 1, () => new byte[4]), 0, 0, 1, 1);
        Add<Image>("darkening", 960, 540, 1920, 1080);
        Canvas.SetLayerOfAll(Layers.UI);
        Tap(500, 500);
        Assert.Empty(seen);
        // The tap takes several frames, and each adds its draw calls to the list. The last two
        // entries belong to the latest frame, where "blank" comes last and so covers the button.
        Assert.Equal(["focus", "blank"], drawn.TakeLast(2));

        focus.Object.SetLayerOfAll(Layers.OverUI);
        Step(DoubleClick);
        Tap(500, 500);
        Assert.Equal(["focus"], seen);
        Assert.Equal(["blank", "focus"], drawn.TakeLast(2));
    }

    [Fact]
    public void Tab_moves_between_controls_and_Enter_presses_the_selected_one()
    {
        AddButton("first", 500, 500).OnClick.Add(() => seen.Add("first"));
        AddButton("second", 700, 500).OnClick.Add(() => seen.Add("second"));
        // The tap logs "first" and selects that button, so Tab moves on to the second one and
        // Enter presses it.
        Tap(500, 500);
        Input.Press(Key.Tab);
        // Ends the input frame between the two keys without stepping the world, so Tab still has
        // to take effect before Enter.
        Input.EndFrame();
        Input.Press(Key.Enter);
        Step(4);
        Assert.Equal(["first", "second"], seen);
    }

    /// <summary>The cases: the wheel is turned down, tilted to the right, and tilted to the left.</summary>
    [Theory]
    [InlineData(0, -1, 1)]
    [InlineData(1, 0, 1)]
    [InlineData(-1, 0, -1)]
    public void The_mouse_wheel_scrolls_a_horizontal_list_in_its_own_direction(float notchesX, float notchesY, int direction)
    {
        var list = Add<TouchArea>("list", 960, 540, 300, 500).Object.AddComponent<Scroll>(static list =>
            (list.IsVertical, list.IsHorizontal) = (false, true));
        list.Content = Add<Image>("content", 0, 0, 1500, 500, list.Object).Rect;
        Step();
        // The content is 1200 wider than the list, so an offset of 600 leaves room to scroll
        // either way.
        list.Offset = new(600, 0);
        // A wheel turn carries no position, so the pointer has to be over the list beforehand.
        Input.TouchMove(new(960, 540));
        Step();
        Input.TurnWheel(new(notchesX, notchesY));
        Step();
        // The list scrolls only horizontally, so turning the wheel down by (0, -1) must raise X
        // just as tilting it to the right does.
        Assert.Equal(direction, MathF.Sign(list.Offset.X - 600));
    }

    [Fact]
    public void Tab_scrolls_the_selected_control_into_view()
    {
        var scroll = Add<TouchArea>("list", 960, 540, 300, 500).Object.AddComponent<Scroll>();
        scroll.Content = Add<Image>("content", 0, 0, 300, 1500, scroll.Object).Rect;
        // The list shows the upper 500 of 1500 units at first, so a button at height 50 is far
        // below the visible part. The test reads no offset: that Enter reaches the button is the
        // evidence.
        AddButton("last", 150, 50, scroll.Content.Object).OnClick.Add(() => seen.Add("last"));
        Step();
        Input.Press(Key.Tab);
        Input.EndFrame();
        Input.Press(Key.Enter);
        Step(4);
        Assert.Equal(["last"], seen);
    }

    [Fact]
    public void A_newly_opened_window_receives_the_keyboard_input()
    {
        var page = Add<Image>("page", 960, 540, 1920, 1080).Object;
        AddButton("buy", 500, 500, page).OnClick.Add(() => seen.Add("buy"));
        var popup = Add<Image>("popup", 960, 540, 1920, 1080).Object;
        AddButton("yes", 500, 700, popup).OnClick.Add(() => seen.Add("yes"));
        // While the popup is hidden, Tab can reach only the button of the page.
        popup.IsActive = false;
        Input.Press(Key.Tab);
        Input.EndFrame();
        Input.KeyDown(Key.Enter);
        Input.EndFrame();
        Input.KeyDown(Key.Enter); // Key repeat while Enter is held.
        Input.KeyUp(Key.Enter);
        Step(4);
        // The key went down twice without being released in between, which must count as one
        // press.
        Assert.Equal(["buy"], seen);

        popup.IsActive = true;
        // The selected "buy" button is now covered by the popup, so this Enter must do nothing.
        // The Tab that follows has to select "yes" in the popup instead.
        Input.Press(Key.Enter);
        Step(2);
        Input.Press(Key.Tab);
        Step(2);
        Input.Press(Key.Enter);
        Step(2);
        Assert.Equal(["buy", "yes"], seen);
    }

    [Fact]
    public void Enter_presses_the_default_button_of_the_front_window()
    {
        // The popup is added last and is therefore the front window. Each pass of the loop has its
        // own name variable, so each handler logs its own window.
        foreach (var name in new[] { "page", "popup" })
        {
            var window = Add<Image>(name, 960, 540, 1920, 1080).Object;
            AddButton("other", 500, 500, window).OnClick.Add(() => seen.Add("other"));
            var main = AddButton("main", 700, 500, window);
            main.IsDefault = true;
            main.OnClick.Add(() => seen.Add(name));
        }

        // This press is ignored, because the player can't have seen the window yet.
        Input.Press(Key.Enter);
        Step(DoubleClick);
        Assert.Empty(seen);
        Input.Press(Key.Enter);
        Step(2);
        // Neither the button that was added first nor the default button of the page behind may
        // react.
        Assert.Equal(["popup"], seen);
    }

    [Fact]
    public void Enter_does_not_press_a_covered_button_or_repeat_the_last_click()
    {
        var page = Add<Image>("page", 960, 540, 1920, 1080).Object;
        var buy = AddButton("buy", 500, 500, page);
        buy.OnClick.Add(() => seen.Add("buy"));
        Tap(500, 500);
        // The tap may have selected the button, but Enter must not click it again.
        PressEnter();
        Assert.Equal(["buy"], seen);

        buy.IsDefault = true;
        // The cover comes after the button within the same page, so it hides a default button of
        // its own window. Neither Enter alone nor Enter after Tab may press it.
        var cover = Add<Image>("cover", 960, 540, 1920, 1080, page).Object;
        PressEnter();
        Input.Press(Key.Tab);
        PressEnter();
        cover.IsActive = false;
        // The button is uncovered again, but the pause that starts here must swallow the next
        // Enter. The 30 frames of that press and 50 more are enough for the pause to end.
        World.Service<CanvasInput>().Rest();
        PressEnter();
        Assert.Equal(["buy"], seen);
        Step(50);
        PressEnter();
        Assert.Equal(["buy", "buy"], seen);

        void PressEnter()
        {
            Input.Press(Key.Enter);
            Step(DoubleClick);
        }
    }

    /// <summary>
    /// Players who close a window with a tap often keep tapping, so a purchase button below the window ignores these taps for about a second.
    /// </summary>
    [Theory]
    [InlineData(20, 3)]
    [InlineData(35, 2)]
    [InlineData(48, 2)]
    [InlineData(60, 1)]
    [InlineData(35, 3, 0.5f)]
    public void A_purchase_button_ignores_repeated_taps_until_it_has_been_visible_for_a_moment(int pace, int counts, float fading = 0)
    {
        // The cover is added second and so lies on top. Its own click hides it and logs nothing,
        // so the helper counts only taps until "buy" reacts.
        var (buy, cover) = (AddButton("buy", 500, 500), AddButton("cover", 500, 500));
        if (fading > 0) cover.Object.AddComponent<OpenEffect>(it => it.Length = fading);
        buy.OnClick.Add(() => seen.Add("buy"));
        cover.OnClick.Add(() => cover.Object.IsActive = false);
        World.Service<CanvasInput>().AwaitPause(buy.Object);
        // Lets the opening of both buttons, including any fading, finish, so that the wait
        // measured below begins with the closing of the cover.
        Step(100);
        Tap(500, 500);
        // Counting just the frames between taps, those after 20, 40, 35 and 48 frames are ignored,
        // while those after 60, 70 and 96 are accepted. With a fading time of 0.5 the tap after 70
        // frames is still too early, and the one after 105 counts.
        Assert.Equal(counts, TapsUntilSomethingIsPressed(pace));
    }

    [Theory]
    [InlineData(20)]
    [InlineData(48)]
    public void Rapid_taps_never_trigger_irreversible_actions(int pace)
    {
        Tap(500, 500);
        AddButton("choose", 500, 500).OnClick.Add(() => seen.Add("choose"));
        World.Service<CanvasInput>().AwaitPause(Canvas, isForGood: true);
        // Here ignored taps prolong the wait: five taps at a pace of 48 span 240 frames without
        // success. What counts is a gap between taps, and 60 frames are enough.
        Assert.Equal(0, TapsUntilSomethingIsPressed(pace));
        Assert.Equal(1, TapsUntilSomethingIsPressed(pace: 60));
    }

    /// <summary>The image could be a loading screen, for example.</summary>
    [Fact]
    public void A_purchase_button_that_was_covered_by_an_image_ignores_repeated_taps_at_first()
    {
        var buy = AddButton("buy", 500, 500);
        buy.OnClick.Add(() => seen.Add("buy"));
        var picture = Add<Image>("picture", 960, 540, 1920, 1080).Object;
        World.Service<CanvasInput>().AwaitPause(buy.Object);
        Step(100);
        Tap(500, 500);
        Step(20);
        picture.IsActive = false;
        // The wait begins when the picture disappears, not with the tap on it, so the 20 frames in
        // between don't count and the third tap is the first to be accepted.
        Assert.Equal(3, TapsUntilSomethingIsPressed(pace: 20));
    }

    [Fact]
    public void Tapping_two_purchase_buttons_alternately_does_not_extend_the_time_in_which_taps_are_ignored()
    {
        foreach (var x in new[] { 450, 550 }) AddButton("buy", x, 500).OnClick.Add(() => seen.Add("buy"));
        World.Service<CanvasInput>().AwaitPause(Canvas);
        Tap(500, 535); // Just beside both buttons.
        // The taps fall at 510, 490 and 510, so they alternate between the right and the left
        // button. The result is 3, as for a single button at this pace.
        Assert.Equal(3, TapsUntilSomethingIsPressed(pace: 20, slip: 20));
    }

    [Fact]
    public void A_window_stops_ignoring_repeated_taps_as_soon_as_one_of_its_buttons_accepts_a_tap()
    {
        var page = Add<Image>("page", 960, 540, 1920, 1080).Object;
        AddButton("buy", 500, 500, page).OnClick.Add(() => seen.Add("buy"));
        AddButton("leave", 900, 500, page).OnClick.Add(() => seen.Add("leave"));
        Tap(500, 500);
        World.Service<CanvasInput>().AwaitPause(page);
        Step(20);
        Tap(500, 500);
        // One of the two taps on "buy" was ignored, because 20 frames are too short a wait for
        // this page.
        Assert.Equal(["buy"], seen);
        // This place was not tapped before, so "leave" reacts at once, and that ends the waiting
        // for the whole page. The next tap on "buy" then counts after just 20 frames.
        Tap(900, 500);
        Step(20);
        Tap(500, 500);
        Assert.Equal(["buy", "leave", "buy"], seen);
    }

    [Fact]
    public void A_purchase_button_accepts_the_first_tap_if_the_player_was_not_already_tapping_there()
    {
        AddButton("start", 900, 500).OnClick.Add(() => seen.Add("start"));
        Tap(500, 500);
        World.Service<CanvasInput>().AwaitPause(Canvas);
        // Ten frames would be far too few at the place of the first tap, but the button is 400
        // units away from it.
        Step(10);
        Tap(900, 500);
        Assert.Equal(["start"], seen);
    }

    /// <summary>Taps until a button is pressed, and returns the number of taps, or 0 if none of five taps pressed a button.</summary>
    private int TapsUntilSomethingIsPressed(int pace, int slip = 0)
    {
        // The list may already hold entries from earlier calls, so success means that it has
        // grown.
        var before = seen.Count;
        for (var tap = 1; tap <= 5; tap++)
        {
            // Stepping comes first, so the first tap also keeps the distance from whatever
            // happened before the call.
            Step(pace);
            // With a slip of 20, odd taps go to 510 and even ones to 490. Without a slip, all go
            // to 490.
            Tap(490 + tap % 2 * slip, 500);
            if (seen.Count > before) return tap;
        }

        return 0;
    }

    /// <summary>
    /// Handles clicks as well as drags, so that a test can see which of the two a gesture became.
    /// </summary>
    public sealed class Probe : Component, IPointerDown, IPointerUp, IPointerClick, IDraggable
    {
        public List<string> Seen = [];

        public void OnPointerDown(PointerEvent pointer) => Seen.Add("down");
        public void OnPointerUp(PointerEvent pointer) => Seen.Add("up");
        public void OnPointerClick(PointerEvent pointer) => Seen.Add("click");
        public void OnDragBegin(PointerEvent pointer) => Seen.Add("begin");
        public void OnDrag(PointerEvent pointer) => Seen.Add("drag");
        /// <summary>
        /// If no object is under the pointer, the name is null and the entry ends after "on ".
        /// </summary>
        public void OnDragEnd(PointerEvent pointer) => Seen.Add($"end on {pointer.Entered?.Name}");
    }

    private sealed class Recorder(List<string> drawn) : IGraphics
    {
        public void Clear(Color color) { }

        /// <summary>
        /// Adds one entry per call, so a later entry was drawn on top of an earlier one.
        /// </summary>
        public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads) => drawn.Add(texture.Name);
    }

    /// <summary>
    /// With isNew, the first click shows a hidden button on top of the clicked one. Otherwise, the
    /// clicked button hides itself and uncovers the one below. Both ways, a second click after 1
    /// frame must not pay, and one after 30 frames must.
    /// </summary>
    [Theory]
    [InlineData(true, 1, 0)]
    [InlineData(true, DoubleClick, 1)]
    [InlineData(false, 1, 0)]
    [InlineData(false, DoubleClick, 1)]
    public void A_double_click_does_not_press_a_button_that_the_first_click_revealed(bool isNew, int framesBetween, int paid)
    {
        var (below, above) = (AddButton("below", 400, 400), AddButton("above", 400, 400));
        var (open, pay) = isNew ? (below, above) : (above, below);
        if (isNew) pay.Object.IsActive = false;
        open.OnClick.Add(() => (isNew ? pay : open).Object.IsActive = isNew);
        var count = 0;
        pay.OnClick.Add(() => count++);
        Tap(400, 400);
        Step(framesBetween);
        Tap(400, 400);
        Assert.Equal((true, paid), (pay.Object.IsActive, count));
    }

    /// <summary>This happens in a list that is scrolled to its end: when a row disappears, the rows above move down.</summary>
    [Theory]
    [InlineData(10, 0)]
    [InlineData(20, 1)]
    public void A_button_that_moves_under_the_pointer_ignores_the_second_click_of_a_double_click(int framesBetween, int pressed)
    {
        var (gone, next) = (AddButton("gone", 400, 400), AddButton("next", 400, 600));
        gone.OnClick.Add(() =>
        {
            gone.Object.IsActive = false;
            // The button moves from 600 to 400, exactly under the pointer. ChangeMeaning is called
            // in the same handler, before the second click arrives.
            next.Rect.AnchoredPosition -= new Vector2(0, 200);
            next.ChangeMeaning();
        });
        next.OnClick.Add(() => seen.Add("next"));
        Step(DoubleClick);
        Tap(400, 400);
        Step(framesBetween);
        Tap(400, 400);
        Assert.Equal(pressed, seen.Count);
    }

    /// <summary>The cases: a result that appears between two slow clicks when the server responds, and a window that opens by itself.</summary>
    [Theory]
    [InlineData(100, 400)]
    [InlineData(1920, 1500)]
    public void A_window_ignores_presses_for_a_moment_after_it_opens(float width, float nextX)
    {
        AddButton("claim", 400, 400);
        var window = Add<Image>("window", 960, 540, 1920, 1080).Object;
        // The narrow result appears exactly where the player tapped. The wide one fills the screen
        // and is tapped at 1500, far from the first tap, so the distance must not matter here.
        var result = Add<Image>("result", width == 1920 ? 960 : 400, 540, width, 1080, window).Object.AddComponent<Button>();
        result.OnClick.Add(() => seen.Add("closed"));
        window.IsActive = false;
        Tap(400, 400);
        Step(4);
        window.IsActive = true;
        // A tap 14 frames after the opening is too early, and one more than 30 frames later is
        // accepted.
        Step(14);
        Tap(nextX, 400);
        Assert.Empty(seen);
        Step(DoubleClick);
        Tap(nextX, 400);
        Assert.Equal(["closed"], seen);
    }

    [Fact]
    public void Clicks_are_ignored_while_canvas_input_is_paused()
    {
        var count = 0;
        AddButton("pay", 400, 400).OnClick.Add(() => count++);
        World.Service<CanvasInput>().Rest();
        Tap(400, 400);
        Assert.Equal(0, count);
        // Nothing ends the pause explicitly, so it has to run out by itself within these frames.
        Step(100);
        Tap(400, 400);
        Assert.Equal(1, count);
    }
}
