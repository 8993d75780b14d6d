using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows how likely a summon is to give this hero or pet, and how many cards the player then gets.</summary>
public sealed class UIDrawRateSlot : Widget
{
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;
    public Label characterRateText = null!;
    public Label normalRateText = null!;
    public Label normalCountText = null!;
    public Label specialRateText = null!;
    public Label specialCountText = null!;

    /// <summary>The badge that marks the featured hero or pet.</summary>
    public SceneObject pickupObj = null!;
}
