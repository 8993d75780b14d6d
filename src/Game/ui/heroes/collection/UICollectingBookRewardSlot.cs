using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>What meeting somebody, or its grade, brings once.</summary>
public sealed class UICollectingBookRewardSlot : Widget
{
    public Label descText = null!;
    public Image rewardImage = null!;
    public Label costText = null!;

    /// <summary>Only there while the reward waits.</summary>
    public Button rewardBtn = null!;

    /// <summary>It has been taken.</summary>
    public SceneObject tick = null!;

    /// <summary>The grade that must be reached; 0 for merely having it.</summary>
    [SetByCode]
    public int needValue;

    [SetByCode]
    public Action<int>? onClickBtn;

    public void OnClick_Reward() => onClickBtn?.Invoke(needValue);
}
