using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a room on the map of the alchemist's dungeon.</summary>
public sealed class UIAlchemistMapNode : Widget
{
    public Image image = null!;
    public Button button = null!;

    /// <summary>The overlay on a room that can't be entered yet. A click on it still opens the room's window.</summary>
    public Button lockBtn = null!;
    public SceneObject clearImage = null!;
    public SceneObject nextImage = null!;
    public Label nameText = null!;

    [SetByCode]
    public int id;

    [SetByCode]
    public Action<int>? onClickNode;

    public void OnClick_Node() => onClickNode?.Invoke(id);
}
