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
}
