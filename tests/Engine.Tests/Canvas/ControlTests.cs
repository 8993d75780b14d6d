/*
 * Tests toggles, click events, drop-down lists and text fields through the events they raise and
 * the input they receive. Handlers append to the shared list seen, so one comparison checks which
 * events came, how often and in which order. Input is queued by calls such as Type, Press and Tap
 * and takes effect as frames are stepped, so a test that leaves out a Step puts several inputs
 * into one frame. Most of the text field tests build their field with AddTextField and tap it
 * first to give it the focus.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests.Canvas;

public class ControlTests : CanvasFixture
{
    private readonly List<string> seen = [];

    [Fact]
    public void Turning_on_a_toggle_first_turns_off_the_others_in_its_group()
    {
        var group = new SceneObject("group", Canvas).AddComponent<ToggleGroup>();
        var (a, b) = (AddToggle("a", group), AddToggle("b", group));
        a.IsOn = true;
        // Assigning the same value again raises no event, so "a on" is logged once.
        a.IsOn = true;
        b.Object.IsActive = false;
        // The group also works for a toggle whose object is inactive: a is switched off before b
        // reports that it is on.
        b.IsOn = true;
        Assert.Equal(["a on", "a off", "b on"], seen);
        b.Submit();
        // Submit leaves the chosen toggle on, whereas assigning false does switch it off and
        // leaves the group without an active toggle.
        Assert.True(b.IsOn);
        b.IsOn = false;
        Assert.Null(group.Active);
        seen.Clear();
        a.SetSilently(true);
        Assert.Empty(seen);
        // When this handler runs, the group has already turned a off, so the assignment changes
        // nothing. If b reported first, the log would read "b on", "a off".
        b.OnValueChanged.Add(_ => a.IsOn = false);
        b.IsOn = true;
        Assert.Equal(["a off", "b on"], seen);
    }

    [Fact]
    public void A_locked_click_event_calls_only_the_handler_that_locked_it()
    {
        var click = new ClickEvent();
        click.Bind((Action)(() => seen.Add("bound")));
        click.Add(() => seen.Add("runtime"));
        click.Lock(() => seen.Add("lock"));
        click.Invoke();
        // A handler added during the lock is not lost. It runs after the earlier ones once the
        // event is unlocked.
        click.Add(() => seen.Add("later"));
        click.Unlock();
        click.Invoke();
        Assert.Equal(["lock", "bound", "runtime", "later"], seen);

        seen.Clear();
        // RemoveAdded drops the handlers from Add but keeps the one from Bind, so only the first
        // of the next two calls logs anything. RemoveAll drops that one too.
        click.RemoveAdded();
        click.Invoke();
        click.RemoveAll();
        click.Invoke();
        Assert.Equal(["bound"], seen);
    }

    [Fact]
    public void A_drop_down_list_reports_each_selection_once_and_clamps_invalid_indices()
    {
        var choice = Add<Image>("choice", 500, 500, 100, 50).Object.AddComponent<DropDown>();
        choice.OnValueChanged.Add(index => seen.Add($"{index}"));
        choice.Options = [new("a"), new("b"), new("c")];
        // The index 9 is clamped to 2 and reported as such. Assigning 2 afterwards is no change.
        choice.Index = 9;
        choice.Index = 2;
        // The shorter list moves the index from 2 to 1 without an event, so the log still holds a
        // single entry.
        choice.Options = [new("a"), new("b")];
        Assert.Equal(["2"], seen);
        Assert.Equal(("b", 1), (choice.Chosen!.Text, choice.Index));
        choice.Options = [];
        // With no options there is no valid index, and the choice is empty instead of an exception
        // being thrown.
        choice.Index = 3;
        Assert.Null(choice.Chosen);
    }

    [Fact]
    public void Escape_closes_only_the_drop_down_list_while_one_is_open()
    {
        var choice = Add<Image>("choice", 500, 500, 100, 50).Object.AddComponent<DropDown>(made =>
        {
            made.List = Add<Image>("list", 0, 0, 100, 200, made.Object).Rect;
            made.Item = Add<Image>("item", 0, 0, 100, 50, made.List.Object).Object.AddComponent<DropDownItem>();
            made.Options = [new("a"), new("b")];
        });
        choice.Submit();
        // The first press is used up by the open list, so the game does not see it. The second
        // finds the list closed and reaches the game.
        Assert.Equal((true, false), PressEscape());
        Assert.Equal((false, true), PressEscape());
        Assert.Null(World.Service<CanvasInput>().OpenDropDown);

        (bool WasOpen, bool IsSeenByTheGame) PressEscape()
        {
            var wasOpen = choice.IsOpen;
            Input.KeyDown(Key.Escape);
            Step();
            // Has to be read in the frame of the key press, before the release and the following
            // frames clear it.
            var isSeen = Input.WentDown(Key.Escape);
            Input.KeyUp(Key.Escape);
            Step(2);
            Assert.False(choice.IsOpen);
            return (wasOpen, isSeen);
        }
    }

    [Fact]
    public void Text_fields_support_selection_and_the_clipboard()
    {
        var field = Add<Image>("field", 500, 500, 300, 60).Object.AddComponent<TextField>();
        // The handler assigns the text again from within its own change event. It keeps 6
        // characters, so "안녕 you all" is already "안녕 you" when Enter submits it.
        field.OnValueChanged.Add(text => field.Text = text[..Math.Min(text.Length, 6)]);
        field.OnSubmit.Add(seen.Add);
        Tap(500, 500);
        Input.Type("안녕 you all");
        Input.Press(Key.Enter);
        Step(3);
        Assert.Equal(["안녕 you"], seen);

        Input.KeyDown(Key.Control);
        Input.Press(Key.A);
        Input.Press(Key.X);
        Step(2);
        Assert.Equal(("", "안녕 you"), (field.Text, Input.Clipboard.Text));
        Input.Press(Key.V);
        Step(2);
        // Control is released first, so that Backspace arrives as a plain key and deletes only the
        // last letter.
        Input.KeyUp(Key.Control);
        Input.Press(Key.Backspace);
        Step(3);
        Assert.Equal("안녕 yo", field.Text);
    }

    /// <summary>
    /// The bar separates strokes that arrive one after the other, so an accent also has to combine
    /// with a letter that is already in the field. Invisible formatting characters vanish without a
    /// complaint, two unsupported signs in one stroke cause a single complaint, and a line break of
    /// two characters becomes one space.
    /// </summary>
    [Theory]
    [InlineData("e|\u0301", "\u00E9", 0)]
    [InlineData("\u1112\u1161\u11AB", "한", 0)]
    [InlineData("a\u200B\u202Eb", "ab", 0)]
    [InlineData("Sigrún ส่ง你好", "Sigrún ส่ง你好", 0)]
    [InlineData("hi 🐢ع", "hi ", 1)]
    [InlineData("one\r\ntwo", "one two", 0)]
    public void Typed_text_is_normalised_and_unsupported_characters_are_removed(string strokes, string text, int complaints)
    {
        var field = AddTextField(500);
        var heard = 0;
        field.LeftSignsOut += () => heard++;
        Tap(500, 500);
        foreach (var typed in strokes.Split('|')) Input.Type(typed);
        Step();
        Assert.Equal((text, complaints), (field.Text, heard));
    }

    [Fact]
    public void Enter_inserts_a_space_in_a_text_field_that_wraps_its_lines()
    {
        var field = AddTextField(500);
        // Only with Wraps does Enter act as a space. A field without it submits its text, as in
        // the clipboard test.
        field.Wraps = true;
        Tap(500, 500);
        Input.Type("one");
        Input.Press(Key.Enter);
        Input.Type("two");
        Step(3);
        Assert.Equal("one two", field.Text);
    }

    [Fact]
    public void Hiding_a_text_field_ends_text_input()
    {
        var field = AddTextField(500);
        Tap(500, 500);
        Assert.NotNull(Input.TextArea);
        field.Object.IsActive = false;
        // No frame is stepped in between, so text input has to end at the moment of hiding.
        Assert.Null(Input.TextArea);
    }

    [Fact]
    public void A_text_field_regains_focus_when_a_message_over_it_is_closed()
    {
        var field = AddTextField(500);
        var message = Add<Image>("message", 960, 540, 1920, 1080).Object;
        // The message fills the canvas, so positions measured from its corner equal screen
        // coordinates, and the button can be tapped at (500, 300).
        AddButton("ok", 500, 300, message).OnClick.Add(() => message.IsActive = false);
        message.IsActive = false;
        AddButton("send", 500, 100).OnClick.Add(() => message.IsActive = true);
        // Moves the message behind the button that was created after it, so that it is the last of
        // the three siblings and covers the others.
        message.SiblingIndex = 2;
        Tap(500, 500);
        Input.Type("x");
        Tap(500, 100);
        // The field has lost the focus to the message, so this text must be dropped and not be
        // kept for later.
        Input.Type("unseen");
        Tap(500, 300);
        Input.Type("y");
        Step();
        Assert.Equal("xy", field.Text);
    }

    /// <summary>On a slow machine, the letter and the click arrive in the same frame.</summary>
    [Fact]
    public void A_letter_typed_just_before_a_click_is_entered_before_the_click_is_handled()
    {
        var field = AddTextField(500);
        AddButton("send", 500, 100).OnClick.Add(() => seen.Add(field.Text));
        Tap(500, 500);
        Input.Type("a");
        // There is no Step between the letter and the touch, so both are handled in the same
        // frame.
        Input.TouchDown(new(500, 100));
        Input.TouchUp(new(500, 100));
        Step(4);
        Assert.Equal(["a"], seen);
    }

    [Fact]
    public void Text_composed_with_an_input_method_is_displayed_immediately_but_entered_only_when_complete()
    {
        var field = AddTextField(500);
        field.Text = "old";
        Tap(500, 500);
        Input.KeyDown(Key.Control);
        Input.Press(Key.A);
        Step(2);
        Input.KeyUp(Key.Control);
        // The first composed letter replaces the selected "old", so Text is empty while
        // DisplayedText shows the unfinished syllable. The last entry goes back from "한" to "하",
        // because a syllable can also shrink.
        foreach (var unfinished in (string[])["ㅎ", "하", "한", "하"])
        {
            Input.Compose(unfinished, 1);
            Step();
            Assert.Equal(("", unfinished), (field.Text, field.DisplayedText));
        }

        Input.Type("하");
        Input.Compose("", 0);
        Step();
        Assert.Equal(("하", "하"), (field.Text, field.DisplayedText));
    }

    [Fact]
    public void A_click_places_the_caret_correctly_in_a_text_longer_than_its_field()
    {
        var field = AddTextField(500);
        field.Text = new('n', 100);
        // The field spans 350 to 650, so this click lands 2 units from its left edge, before the
        // first letter.
        Tap(352, 500);
        Input.Type("!");
        Step();
        Assert.Equal(0, field.Text.IndexOf('!'));
    }

    [Fact]
    public void A_text_field_scrolls_back_when_its_long_text_is_shortened()
    {
        var field = AddTextField(500);
        field.OnValueChanged.Add(text => field.Text = text[..Math.Min(text.Length, 60)]);
        Tap(500, 500);
        Input.Type(new('n', 100));
        Step();
        var label = field.Label!;
        // The sum is the right end of the text, measured from the left edge of the 300 wide field.
        // If the label stayed scrolled for 100 letters, the 60 remaining ones would end much
        // further left.
        Assert.InRange(label.Rect.AnchoredPosition.X + label.Layout.Size.X, 290, 300);
    }

    /// <summary>
    /// The click itself enters "하" into the first field. The same syllable arriving late is then
    /// skipped once, and "나" goes to whichever field was clicked: the same one, the other one, or
    /// none at y = 100.
    /// </summary>
    [Theory]
    [InlineData(500, "하나", "")]
    [InlineData(300, "하", "나")]
    [InlineData(100, "하", "")]
    public void A_click_commits_unfinished_IME_text_to_the_field_where_it_was_typed(float y, string first, string second)
    {
        var (field, other) = (AddTextField(500), AddTextField(300));
        var forgotten = 0;
        Input.CompositionTaken += () => forgotten++;
        Tap(500, 500);
        Input.Compose("하", 1);
        Step();
        Tap(500, y);
        Assert.Equal(("하", "", 1), (field.Text, other.Text, forgotten));

        // Simulate an input method that still commits the text after the click has already entered it.
        Input.Type("하");
        Input.Type("나");
        Step();
        Assert.Equal((first, second), (field.Text, other.Text));
    }

    private TextField AddTextField(float y)
    {
        var image = Add<Image>($"field {y}", 500, y, 300, 60);
        var label = new SceneObject("text", image.Object).AddComponent<Label>(it => it.Align = Align.Left);
        label.Rect.Stretch(Vector2.Zero, Vector2.Zero);
        var marks = new SceneObject("marks", image.Object).AddComponent<TextMarks>();
        return image.Object.AddComponent<TextField>(it => (it.Label, it.Marks) = (label, marks));
    }

    private Toggle AddToggle(string name, ToggleGroup group)
    {
        var toggle = Add<Image>(name, 500, 500, 50, 50).Object.AddComponent<Toggle>(it => it.Group = group);
        toggle.OnValueChanged.Add(isOn => seen.Add($"{name} {(isOn ? "on" : "off")}"));
        return toggle;
    }
}
