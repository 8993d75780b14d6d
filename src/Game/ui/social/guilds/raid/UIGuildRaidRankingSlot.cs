using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIGuildRaidRankingSlot : Widget
{
    /// <summary>The marker on the player's own guild in the ranking.</summary>
    public Image ownImage = null!;
    public Label rankingText = null!;
    public Label nameText = null!;
    public Label scoreText = null!;
    public Image patternImage = null!;
    public Image backgroundImage = null!;
}
