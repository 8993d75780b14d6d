using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UILobbySynergySlot : Widget
{
    public Image icon = null!;
    public Label nameText = null!;
    public Button iconBtn = null!;

    /// <summary>The name with what lies behind it.</summary>
    public SceneObject textObj = null!;

    /// <summary>Without it a touch belongs to what the icon lies on.</summary>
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
