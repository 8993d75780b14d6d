using System.Numerics;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIRewardItemTooltip : UICommonWindowBase
{
    public void SetVariable(Vector3 position, RewardItemTooltipInfo tooltipInfo) => throw new NotImplementedException();
}
