using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows the one-time reward for owning a hero or pet, or for raising it to a certain grade.</summary>
public sealed class UICollectingBookRewardSlot : Widget
{
    public Label descText = null!;
    public Image rewardImage = null!;
    public Label costText = null!;

    /// <summary>The button that claims the reward. Visible only while the reward can be claimed.</summary>
    public Button rewardBtn = null!;

    /// <summary>The marker on a reward that has been claimed.</summary>
    public SceneObject tick = null!;

    /// <summary>The grade that must be reached, or 0 if owning the hero or pet is enough.</summary>
    [SetByCode]
    public int needValue;

    [SetByCode]
    public Action<int>? onClickBtn;

    public void OnClick_Reward() => onClickBtn?.Invoke(needValue);
}
