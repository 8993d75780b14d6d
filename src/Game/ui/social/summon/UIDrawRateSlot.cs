using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>How likely a hero or pet comes, and with how many cards.</summary>
public sealed class UIDrawRateSlot : Widget
{
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;
    public Label characterRateText = null!;
    public Label normalRateText = null!;
    public Label normalCountText = null!;
    public Label specialRateText = null!;
    public Label specialCountText = null!;

    /// <summary>The featured one.</summary>
    public SceneObject pickupObj = null!;
}
