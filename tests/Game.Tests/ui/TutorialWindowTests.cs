using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class TutorialWindowTests : ScreenTests
{
    private const int EnterLobby = 102;
    private readonly UITutorialWindow window;
    private readonly List<string> heard;

    public TutorialWindowTests()
    {
        window = Make<UITutorialWindow>("Window/UITutorialWindow");
        (var handler, heard) = Wishes.Of<IUICommonEventHandler>();
        window.SetDataStore(handler, DataStore, Canvas.GetComponent<Canvas>()!.Camera, new(1920, 1080));
        window.Init();
        window.tutorialId = EnterLobby;
    }

    [Fact]
    public void A_group_is_played_step_by_step_and_reported_once()
    {
        var steps = Karvex.Data.ClientDataStore.Instance.GetTutorials().Count(step => step.Id == EnterLobby);
        window.PlayNext();
        window.RefreshFocus();
        Assert.False(window.IsTutorialProgress(TutorialStartEventType.EnterLobby));
        window.OpenWindow();
        Assert.True(window.IsTutorialProgress(TutorialStartEventType.EnterLobby));
        for (var i = 0; i < steps; i++)
        {
            Assert.DoesNotContain(heard, one => one.StartsWith("FinishTutorial"));
            window.Refresh();
            window.OnClick_Blocker(); // Shows the whole text.
            window.OnClick_Blocker();
        }

        Assert.Equal($"FinishTutorial({EnterLobby}, 1, False)", Assert.Single(heard, one => one.StartsWith("FinishTutorial")));
    }

    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)]
    public void The_control_that_a_lesson_points_at_works(bool isTouched, bool isUsable, int expected)
    {
        var presses = 0;
        var control = new SceneObject("faster", Canvas).AddComponent<Button>();
        control.IsInteractable = isUsable;
        control.OnClick.Add(() => presses++);
        control.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Battle_SpeedUpBtn);
        window.AddTutorialFocusList(control.Object.GetComponentsInChildren<UITutorialFocus>());
        window.tutorialId = Karvex.Data.ClientDataStore.Instance.GetTutorial(TutorialStartEventType.SpeedUp)!.Id;
        window.OpenWindow();
        if (isTouched) window.OnClick_HoleBtn();
        else
        {
            window.OnClick_Blocker();
            window.OnClick_Blocker();
        }

        for (var i = 0; i < 3; i++) World.Step(0);
        Assert.Equal(expected, presses);
        Assert.Single(heard, one => one.StartsWith("FinishTutorial"));
    }

    [Fact]
    public void The_hole_lies_on_the_control_of_the_step()
    {
        var control = new SceneObject("summon", Canvas).AddComponent<Button>();
        control.Rect.Size = new(190, 140);
        control.Rect.AnchoredPosition = new(-300, 120);
        control.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_SummonBtn);
        window.AddTutorialFocusList(control.Object.GetComponentsInChildren<UITutorialFocus>());
        window.OpenWindow();
        window.PlayNext();
        Assert.Equal(new Vector2(190, 140), window.rectangleHole.Size);
        Assert.True(Vector3.Distance(control.Object.Position, window.rectangleHole.Object.Position) < 0.01f);
        Assert.False(window.circleHoleBg.Object.IsActive);
    }
}
