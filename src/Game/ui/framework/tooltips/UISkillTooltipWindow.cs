namespace Karvex.UI.Window;

public sealed class UISkillTooltipWindow : UICommonWindowBase
{
    public int skillId;
}
