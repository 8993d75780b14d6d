using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>One side of the banner before a duel. Whoever shows it fills it.</summary>
public sealed class UIPvPBattleVSSlot : Widget
{
    public Image tierImage = null!;
    public Image portraitImage = null!;
    public Label nicknameText = null!;
    public Label scoreText = null!;
}
