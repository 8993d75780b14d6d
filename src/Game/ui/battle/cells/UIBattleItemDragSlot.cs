using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The item that hangs on the finger.</summary>
public sealed class UIBattleItemDragSlot : Widget
{
    public Image image = null!;

    public void SetImage(Image picture) => image.Sprite = picture.Sprite;
}
