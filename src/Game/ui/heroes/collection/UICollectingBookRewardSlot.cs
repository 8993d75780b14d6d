using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>What meeting somebody, or its grade, brings once.</summary>
public sealed class UICollectingBookRewardSlot : Widget
{
    public Label descText = null!;
    public Image rewardImage = null!;
    public Label costText = null!;
    public Button rewardBtn = null!;

    /// <summary>On the button: to be taken, or taken.</summary>
    public Label rewardText = null!;
    public Label rewardedText = null!;

    /// <summary>The grade that must be reached; 0 for merely having it.</summary>
    [SetByCode]
    public int needValue;

    [SetByCode]
    public Action<int>? onClickBtn;

    public void OnClick_Reward() => onClickBtn?.Invoke(needValue);
}
