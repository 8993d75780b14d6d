using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>What a round brings, and whether it lies behind or before the player.</summary>
public sealed class UIBattleStageBriefSlot : Widget
{
    public SceneObject checkMark = null!;
    public Image stateIcon = null!;
    public SceneObject currentIcon = null!;
}
