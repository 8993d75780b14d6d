using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>A step of the season, with the points it needs and both of its rewards.</summary>
public sealed class UISeasonPassRewardSlot : Widget
{
    public UISeasonPassReward free = null!;
    public UISeasonPassReward premium = null!;
    public Label progressText = null!;

    /// <summary>From the points of the step before to those of this one.</summary>
    public Image progressGauge = null!;

    [SetByCode]
    public int step;

    /// <summary>Takes whether the paid reward is meant, and the step.</summary>
    [SetByCode]
    public Action<bool, int>? onClickReward;

    protected override void OnCreate()
    {
        free.onClickReward = () => onClickReward?.Invoke(false, step);
        premium.onClickReward = () => onClickReward?.Invoke(true, step);
    }
}
