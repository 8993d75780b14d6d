/*
 * Holds the parts of one hero's slot, including its star slots, which the profile window fills.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a hero of another player.</summary>
public sealed class UIOtherAccountInfoSlot : Widget
{
    public UISpineLoader spineLoader = null!;
    public Label levelText = null!;
    public SceneObject starGrid = null!;

    [SetByCode]
    public List<UICharacterStarSlot> starSlots = [];
}
