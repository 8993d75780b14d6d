using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The picture of a dragged item. It follows the pointer.</summary>
public sealed class UIBattleItemDragSlot : Widget
{
    public Image image = null!;

    public void SetImage(Image picture) => image.Sprite = picture.Sprite;
}
