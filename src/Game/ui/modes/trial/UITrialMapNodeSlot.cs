using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a stage of the trial.</summary>
public sealed class UITrialMapNodeSlot : Widget
{
    /// <summary>The picture of the stage.</summary>
    public Image image = null!;
    public Button button = null!;
    public SceneObject lockBtn = null!;
    public SceneObject clearImage = null!;
    public SceneObject nextImage = null!;
    public Label nameText = null!;

    [SetByCode]
    public int id;

    [SetByCode]
    public Action<int>? onClickNode;

    public void OnClick_Node() => onClickNode?.Invoke(id);
}
