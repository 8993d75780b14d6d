using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A slot for an artifact of the squad. It can be empty.</summary>
public sealed class UIBattleArtifactSlot : Widget
{
    /// <summary>The parent of everything that describes the artifact.</summary>
    public SceneObject inner = null!;
    public Image iconImage = null!;
    public Label nameText = null!;
    public Label descText = null!;
    public SceneObject noArtifactDesc = null!;
}
