using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a player in the introduction before a duel. The window that contains the slot sets its content.</summary>
public sealed class UIPvPBattleVSSlot : Widget
{
    public Image tierImage = null!;
    public Image portraitImage = null!;
    public Label nicknameText = null!;
    public Label scoreText = null!;
}
