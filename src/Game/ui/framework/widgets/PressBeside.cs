using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>Raises an event for presses outside of this object, for example to close a menu. Other controls still receive the press.</summary>
public sealed class PressBeside : Component, IStep
{
    /// <summary>Another object on which presses don't raise the event, such as the button that opens and closes a menu.</summary>
    public SceneObject opener = null!;

    public ClickEvent OnPress { get; } = new();

    public void Step()
    {
        foreach (var touch in World.Service<Input>().Touches)
        {
            if (touch.Phase != TouchPhase.Began) continue;
            var pressed = World.Service<CanvasInput>().ObjectAt(touch.Position);
            if (!IsIn(Object, pressed) && !IsIn(opener, pressed)) OnPress.Invoke();
        }
    }

    private static bool IsIn(SceneObject outer, SceneObject? inner)
    {
        while (inner != null && inner != outer) inner = inner.Parent;
        return inner != null;
    }
}
