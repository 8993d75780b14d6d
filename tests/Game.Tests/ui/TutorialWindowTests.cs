/*
 * Drives the tutorial window with clicks, reopenings and single frames, and checks its progress,
 * its highlight and the placement of its text and narrator. The constructor creates the window,
 * gives it a handler whose calls are recorded, and selects the lobby tutorial; some tests then
 * choose another tutorial or load a small table of their own. Test controls are registered through
 * AddTutorialFocusList before the window reaches the step that highlights them. GoTo plays a
 * tutorial up to a given step, and IsWorkedByTouch builds on it to tap a control made for that
 * step. Results are read from the window's parts, the control's presses or the recorded calls.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tests.Data;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class TutorialWindowTests : ScreenTests
{
    /// <summary>
    /// The ID of the lobby tutorial in the Tutorial table, which the constructor selects by
    /// default.
    /// </summary>
    private const int EnterLobby = 102;
    private readonly UITutorialWindow window;
    /// <summary>
    /// Holds each recorded handler call as text, such as "FinishTutorial(102, 3, False)", so tests
    /// can search by the start of the method name.
    /// </summary>
    private readonly List<string> calls;

    public TutorialWindowTests()
    {
        window = Make<UITutorialWindow>("Window/UITutorialWindow");
        (var handler, calls) = CallRecorder.Of<IUICommonEventHandler>();
        window.SetDataStore(handler, DataStore, Canvas.GetComponent<Canvas>()!.Camera, new(1920, 1080));
        window.Init();
        window.tutorialId = EnterLobby;
    }

    [Fact]
    public void The_tutorial_window_plays_one_group_of_steps_each_time_it_opens()
    {
        // Neither call may start the tutorial while the window has not been opened.
        window.PlayNext();
        window.RefreshFocus();
        Assert.False(window.IsTutorialProgress(TutorialStartEventType.EnterLobby));
        foreach (var group in Karvex.Data.ClientDataStore.Instance.GetTutorials().Where(step => step.Id == EnterLobby).GroupBy(step => step.Group))
        {
            // The window stops after each group, so it must be opened again for the next one.
            window.OpenWindow();
            Assert.True(window.IsTutorialProgress(TutorialStartEventType.EnterLobby));
            foreach (var _ in group)
            {
                // Checked before the clicks of each step, so the finish can come from the clicks
                // of the last step at the earliest.
                Assert.DoesNotContain(calls, one => one.StartsWith("FinishTutorial"));
                window.Refresh();
                window.OnClick_Blocker(); // Shows the whole text.
                window.OnClick_Blocker();
            }
        }

        // The finish is reported once for the whole tutorial, not once per group.
        Assert.Equal($"FinishTutorial({EnterLobby}, 3, False)", Assert.Single(calls, one => one.StartsWith("FinishTutorial")));
    }

    [Theory]
    [InlineData(TutorialStartEventType.EnterLobby, true)]
    [InlineData(TutorialStartEventType.OpenPvPWindow, false)]
    public void The_next_group_of_tutorial_steps_starts_only_if_its_start_condition_is_still_met(TutorialStartEventType startEvent, bool isLasting)
    {
        // Both groups have the same start event. Nothing has opened the PvP window here, so its
        // condition does not hold when the second group is due, and the window asks to go back.
        // These steps show no text, so one click completes a step.
        TestTables.Load(("Tutorial.csv", $"""
            Id|Group|Order|StartEventType|NextRequirement
            {EnterLobby}|1|1|{startEvent}|ClickBlocker
            {EnterLobby}|2|1|{startEvent}|ClickBlocker
            """));
        window.OpenWindow();
        window.OnClick_Blocker();
        Assert.Equal(isLasting, window.IsTutorialProgress(startEvent));
        Assert.Equal(isLasting, !calls.Any(call => call.StartsWith("BackWindow")));
    }

    [Fact]
    public void A_tutorial_covered_by_a_dialog_does_not_darken_the_screen()
    {
        window.OpenWindow();
        Assert.True(window.HasBlocker());
        // The third value checks that the darkening returns once the dialog is gone.
        foreach (var isInFront in new[] { true, false, true })
        {
            window.EnableBlocker(isInFront);
            // Twenty frames of 0.05 make one second, time enough for the fade. Comparing with half
            // opacity keeps the test independent of the exact final colour.
            for (var i = 0; i < 20; i++) World.Step(0.05f);
            Assert.Equal(isInFront, window.rectangleHoleBg.Color.A > 0.5f);
        }
    }

    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)]
    public void Clicking_a_control_highlighted_by_a_tutorial_works_only_if_the_control_is_enabled(bool isTouched, bool isUsable, int expected)
    {
        var presses = 0;
        var control = new SceneObject("faster", Canvas).AddComponent<Button>();
        control.IsInteractable = isUsable;
        control.OnClick.Add(() => presses++);
        control.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Battle_SpeedUpBtn);
        window.AddTutorialFocusList(control.Object.GetComponentsInChildren<UITutorialFocus>());
        window.tutorialId = Karvex.Data.ClientDataStore.Instance.GetTutorial(TutorialStartEventType.SpeedUp)!.Id;
        window.OpenWindow();
        // A touch on the highlight must be passed on to the control. Clicks beside it, one to show
        // the text and one to go on, must not press it.
        if (isTouched) window.OnClick_HoleBtn();
        else
        {
            window.OnClick_Blocker();
            window.OnClick_Blocker();
        }

        // Gives a press that is passed on in a later frame time to arrive.
        for (var i = 0; i < 3; i++) World.Step(0);
        Assert.Equal(expected, presses);
        // The tutorial ends in all three cases, so a disabled control does not hold the player up.
        Assert.Single(calls, one => one.StartsWith("FinishTutorial"));
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void The_tutorial_highlight_follows_its_control_when_the_window_is_resized(int width, int height)
    {
        // Anchored to the top right corner, the control moves when the canvas changes its size, so
        // a highlight that stayed behind would be noticed.
        var control = new SceneObject("corner", Canvas).AddComponent<Button>();
        (control.Rect.AnchorMin, control.Rect.AnchorMax) = (Vector2.One, Vector2.One);
        control.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Battle_SpeedUpBtn);
        window.AddTutorialFocusList(control.Object.GetComponentsInChildren<UITutorialFocus>());
        window.tutorialId = Karvex.Data.ClientDataStore.Instance.GetTutorial(TutorialStartEventType.SpeedUp)!.Id;
        window.OpenWindow();
        World.Service<Screen>().Resize(width, height);
        for (var i = 0; i < 3; i++) World.Step(0);
        Assert.True(Vector3.Distance(control.Object.Position, window.rectangleHole.Object.Position) < 0.01f);
    }

    /// <summary>Positions of the lit area and of the text, relative to the centre of the screen.</summary>
    [Theory]
    [InlineData("220|220", "-400|-440", "0|260", true)]
    [InlineData("820|830", "-555|20", "370|-425", true)]
    [InlineData("820|970", "-559|-50", "435|0", true)]
    [InlineData("1330|640", "0|22", "0|-425", true)]
    [InlineData("1800|640", "0|22", "0|-425", false)]
    public void The_tutorial_narrator_never_covers_the_highlighted_area(string lit, string place, string words, bool isLarge)
    {
        // Each of the three strings fills two columns, because its "|" is also the table's
        // separator: "220|220" becomes the width and height of the lit area.
        TestTables.Load(("Tutorial.csv", $"""
            Id|Group|Order|StartEventType|ShowDialog|ShowAide|CanSkip|FocusShapeType|FocusRectSizeX|FocusRectSizeY|FocusPositionX|FocusPositionY|DialogPosX|DialogPosY
            {EnterLobby}|1|1|EnterLobby|1|1|1|Rectangle|{lit}|{place}|{words}
            """));
        window.OpenWindow();
        var size = window.dialogAide.Rect.Size.X;
        // The narrator shrinks if little room is left. On a canvas 1920 wide, a centred area of
        // 1330 leaves 295 on each side, but one of 1800 leaves just 60.
        Assert.Equal(isLarge, size > 400);
        // The narrator's outline, from the foot of his staff to his face and hat.
        Vector2[] figure = [new(-0.3f, -0.45f), new(0.2f, -0.45f), new(-0.3f, 0.15f), new(0.25f, 0.15f), new(0, 0.45f)];
        // The points are fractions of the narrator's size, so at a size of 400 the foot of the
        // staff is at (-120, -180) from his centre.
        Assert.All(figure.Select(point => Vector2.Transform(point * size, window.dialogAide.Object.ToWorld)), point =>
        {
            Assert.False(window.rectangleHole.Contains(point));
            Assert.True(window.Rect.Contains(point));
        });
    }

    /// <summary>The board spans 756 units, and a unit can fight in any of its seven rows.</summary>
    [Fact]
    public void The_tutorial_text_never_covers_the_highlighted_unit()
    {
        window.tutorialId = Karvex.Data.ClientDataStore.Instance.GetTutorial(TutorialStartEventType.FirstBattleMp)!.Id;
        window.OpenWindow();
        // Gives the rows -3 to 3, with row 0 in the middle. At 108 units each, they fill the 756
        // units of the board.
        foreach (var row in Enumerable.Range(-3, 7))
        {
            // The focus position is given in world space, so the row's place is converted from
            // window units first.
            window.SetForceFocusPosition(new(Vector2.Transform(new(0, 108 * row), window.Object.ToWorld), 0));
            window.RefreshFocus();
            var (text, lit) = (window.dialog.Rect!, window.rectangleHole);
            // Two boxes are clear of each other vertically if their centres are at least half the
            // sum of their heights apart: heights of 200 and 140 need 170.
            Assert.True(Math.Abs(text.AnchoredPosition.Y - lit.AnchoredPosition.Y) >= (text.Size.Y + lit.Size.Y) / 2, $"row {row}");
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    [InlineData(3840, 1080)]
    public void The_tutorial_highlights_the_equipment_that_the_player_must_drag(int width, int height)
    {
        Canvas.GetComponent<CanvasScaler>()!.Mode = ScaleMode.Expand;
        World.Service<Screen>().Resize(width, height);
        World.Step(0);
        var board = Make<UIBattleWaitingWindow>("Window/UIBattleWaitingWindow");
        // Moves the opening animation to its end, so that the item slots are measured at their
        // final place.
        board.windowTween.JumpTo(1);
        window.AddTutorialFocusList(board.Object.GetComponentsInChildren<UITutorialFocus>());
        GoTo(Karvex.Data.ClientDataStore.Instance.GetTutorials().First(static step => step.EUIEvent == TutorialUIEvent.EquipItemCharacter));
        var (bag, corners) = (board.itemSlotParent.Rect!, new Vector3[4]);
        bag.GetWorldCorners(corners);
        // The highlight is a rectangle, so it contains the whole bag if it contains the four
        // corners.
        Assert.All(corners, corner => Assert.True(window.rectangleHole.Contains(new(corner.X, corner.Y))));
        // The text is to the right of the highlighted area.
        var (text, lit) = (window.dialog.Rect!, window.rectangleHole);
        Assert.True(text.AnchoredPosition.X - lit.AnchoredPosition.X >= (text.Size.X + lit.Size.X) / 2);
        // The fingertip, which is at the top of the hand's picture, points at the item slots.
        var hand = window.battleDragCharacterEventTween.From;
        var picture = window.battleDragCharacterEvent.GetComponentInChildren<Image>()!.Rect!;
        var fingertip = new Vector2(hand.X, hand.Y + picture.AnchoredPosition.Y + picture.Size.Y / 2);
        Assert.True(bag.Contains(Vector2.Transform(fingertip, window.Object.ToWorld)));
    }

    [Fact]
    public void Every_control_that_a_tutorial_highlights_can_be_pressed()
    {
        var tutorials = Karvex.Data.ClientDataStore.Instance.GetTutorials()
            .Where(step => step.EFocusTargetType != TutorialFocusTargetType.None && step.EUIEvent == TutorialUIEvent.None).ToList();
        // Without this, an empty list would pass the next check without testing anything.
        Assert.NotEmpty(tutorials);
        Assert.Empty(tutorials.Where(step => !IsWorkedByTouch(step)).Select(step => (step.Id, step.Group, step.Order)));
    }

    [Fact]
    public void Clicking_outside_the_highlighted_control_only_reveals_the_rest_of_the_tutorial_text()
    {
        // The step must not be one that a click on the blocker completes, or the click below would
        // move on from it.
        var asked = Karvex.Data.ClientDataStore.Instance.GetTutorials()
            .First(step => step is { ShowDialog: 1, ENextRequirement: not TutorialNextRequirement.ClickBlocker });
        GoTo(asked);
        for (var i = 0; i < 10; i++) World.Step(0.1f);
        var text = window.typewriterEffect.textMeshPro;
        // At least two letters have appeared per frame, because the text keeps its speed at a low frame rate.
        Assert.InRange(text.VisibleCharacters, 20, text.CharacterCount - 1);
        // A point close to the corner of the screen, away from the highlighted control.
        World.Service<Input>().Tap(new(5, 5));
        for (var i = 0; i < 3; i++) World.Step(0);
        Assert.Equal(text.CharacterCount, text.VisibleCharacters);
        // The requirement is unchanged, so the tap showed the text but did not complete the step.
        Assert.Equal(asked.ENextRequirement, window.GetCurrentRequirement());
    }

    [Fact]
    public void The_merge_animation_in_the_tutorial_cannot_be_skipped_by_clicking()
    {
        var asked = Karvex.Data.ClientDataStore.Instance.GetTutorials()
            .First(static step => step.ENextRequirement == TutorialNextRequirement.UpgradeBattleCharacter);
        GoTo(asked);
        window.PlayNextAfter(TutorialUIEvent.BattleCharacterUpgrade);
        // Nine taps over 0.9 seconds must neither change the requirement nor bring up the text.
        for (var i = 0; i < 9; i++)
        {
            World.Service<Input>().Tap(World.Service<Screen>().Size / 2);
            World.Step(0.1f);
            Assert.Equal((asked.ENextRequirement, false), (window.GetCurrentRequirement(), window.dialog.IsActive));
        }

        // After 1.2 seconds in all, the next step must have begun by itself, so the wait ends
        // between 0.9 and 1.2 seconds.
        for (var i = 0; i < 3; i++) World.Step(0.1f);
        Assert.Equal((TutorialNextRequirement.ClickFocusTarget, true), (window.GetCurrentRequirement(), window.dialog.IsActive));
    }

    /// <summary>
    /// Returns whether a real tap at the control's place presses it while the given step is active.
    /// It tidies up after itself, because the caller uses the same window for many steps in a row.
    /// </summary>
    private bool IsWorkedByTouch(ClientTutorial step)
    {
        var isPressed = false;
        // Sibling index 0 puts the control behind the tutorial window, so the tap has to get past
        // the window to reach it.
        var control = new SceneObject("lit", Canvas) { SiblingIndex = 0 }.AddComponent<Button>();
        control.Object.AddComponent<TouchArea>();
        control.Rect.Size = new(200, 120);
        control.Rect.AnchoredPosition = new(-300, 120);
        control.OnClick.Add(() => isPressed = true);
        control.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = step.EFocusTargetType);
        window.AddTutorialFocusList(control.Object.GetComponentsInChildren<UITutorialFocus>());
        GoTo(step);
        for (var i = 0; i < 6; i++) World.Step(0);
        // Tap expects screen pixels, so the world position is converted by the canvas camera.
        var place = Canvas.GetComponent<Canvas>()!.Camera!.WorldToScreen(control.Object.Position);
        World.Service<Input>().Tap(new(place.X, place.Y));
        for (var i = 0; i < 3; i++) World.Step(0);
        window.CloseWindow();
        // A control left behind could be taken for the target of a later step with the same focus
        // type.
        control.Object.Destroy();
        World.Step(0);
        return isPressed;
    }

    /// <summary>
    /// Plays all steps that precede the given one in the table. The step must come from
    /// GetTutorials, because the loop stops when it meets that very row.
    /// </summary>
    private void GoTo(ClientTutorial step)
    {
        window.ResetGroup();
        window.tutorialId = step.Id;
        window.OpenWindow();
        foreach (var before in Karvex.Data.ClientDataStore.Instance.GetTutorials().Where(row => row.Id == step.Id).TakeWhile(row => row != step))
        {
            window.PlayNext();
            // The window stops at the end of a group. If group 1 has the orders 1 and 2 and the
            // target is in group 2, no order 3 is found after the second step, so the window is
            // opened again.
            if (before.Group < step.Group && DataStore.GetTutorialData(before.Id, before.Group, before.Order + 1) == null) window.OpenWindow();
        }
    }

    [Fact]
    public void The_tutorial_highlight_covers_exactly_the_control_of_the_current_step()
    {
        var control = new SceneObject("summon", Canvas).AddComponent<Button>();
        control.Rect.Size = new(190, 140);
        control.Rect.AnchoredPosition = new(-300, 120);
        control.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_SummonBtn);
        window.AddTutorialFocusList(control.Object.GetComponentsInChildren<UITutorialFocus>());
        window.OpenWindow();
        // Leaves the first step for the second, which highlights the summon button.
        window.PlayNext();
        Assert.Equal(new Vector2(190, 140), window.rectangleHole.Size);
        Assert.True(Vector3.Distance(control.Object.Position, window.rectangleHole.Object.Position) < 0.01f);
        // The two highlight shapes exclude each other, so the circle must be off while the
        // rectangle is used.
        Assert.False(window.circleHoleBg.Object.IsActive);
    }
}
