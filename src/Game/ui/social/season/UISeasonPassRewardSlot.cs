using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a step of the season pass, with the required points, the free reward and the premium reward.</summary>
public sealed class UISeasonPassRewardSlot : Widget
{
    public UISeasonPassReward free = null!;
    public UISeasonPassReward premium = null!;
    public Label progressText = null!;

    /// <summary>The progress since the previous step. Full once the player has the points that this step requires.</summary>
    public Image progressGauge = null!;

    [SetByCode]
    public int step;

    /// <summary>Raised when a reward is claimed. Arguments: whether it is the premium reward, and the step.</summary>
    [SetByCode]
    public Action<bool, int>? onClickReward;

    protected override void OnCreate()
    {
        free.onClickReward = () => onClickReward?.Invoke(false, step);
        premium.onClickReward = () => onClickReward?.Invoke(true, step);
    }
}
