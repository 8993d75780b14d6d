using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIRewardItemTooltip : UICommonWindowBase
{
    public RewardItemTooltipInfo? tooltipInfo;
}
