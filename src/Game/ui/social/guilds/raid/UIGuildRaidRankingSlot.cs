using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UIGuildRaidRankingSlot : Widget
{
    public Label rankingText = null!;
    public Label nameText = null!;
    public Label scoreText = null!;
    public Image patternImage = null!;
    public Image backgroundImage = null!;
}
