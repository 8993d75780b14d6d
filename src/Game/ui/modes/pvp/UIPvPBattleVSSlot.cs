using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A player in the introduction before a duel. The window that contains the slot fills it.</summary>
public sealed class UIPvPBattleVSSlot : Widget
{
    public Image tierImage = null!;
    public Image portraitImage = null!;
    public Label nicknameText = null!;
    public Label scoreText = null!;
}
