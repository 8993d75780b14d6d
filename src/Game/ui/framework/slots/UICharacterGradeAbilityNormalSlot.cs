using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows the ability that a hero gains at a grade, and whether the hero has reached that grade.</summary>
public sealed class UICharacterGradeAbilityNormalSlot : Widget
{
    public Label gradeText = null!;
    public Label descText = null!;
    public Image lockImage = null!;
    public Image openImage = null!;

    [SetByCode]
    public int grade;
}
