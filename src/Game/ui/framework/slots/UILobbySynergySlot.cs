using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UILobbySynergySlot : Widget
{
    public Image icon = null!;
    public Label nameText = null!;
    public Button iconBtn = null!;

    /// <summary>The name and its background.</summary>
    public SceneObject textObj = null!;

    /// <summary>Raised when the icon is tapped. Without a handler, touches pass through the icon.</summary>
    [SetByCode]
    public Action? onClickIcon
    {
        get;
        set
        {
            field = value;
            iconBtn.TargetGraphic!.IsTouchTarget = value != null;
        }
    }

    public void OnClick_Icon() => onClickIcon?.Invoke();
}
