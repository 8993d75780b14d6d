using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows the type of a round in the overview of a stage, and whether the round is completed or current.</summary>
public sealed class UIBattleStageBriefSlot : Widget
{
    public SceneObject checkMark = null!;
    public Image stateIcon = null!;
    public SceneObject currentIcon = null!;
}
