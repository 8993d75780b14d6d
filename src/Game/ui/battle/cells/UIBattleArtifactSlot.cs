using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>An artifact that the squad has taken along.</summary>
public sealed class UIBattleArtifactSlot : Widget
{
    /// <summary>Whatever is shown of an artifact.</summary>
    public SceneObject inner = null!;
    public Image iconImage = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public SceneObject noArtifactDesc = null!;
}
