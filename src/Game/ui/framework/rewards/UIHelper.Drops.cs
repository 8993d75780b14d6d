using Engine;
using Karvex.UI;
using Karvex.UI.Slot;

namespace Karvex.Misc;

public static partial class UIHelper
{
    public static UILobbyGoodsDisplay? CreateGoodsDisplay(SceneObject parent) =>
        CreateSlot<UILobbyGoodsDisplay>(nameof(UILobbyGoodsDisplay), null, parent);

    /// <summary>Creates a small reward icon, which is hidden until it is filled.</summary>
    public static UIRewardInfoSlot? CreateRewardIcon(SceneObject pivot)
    {
        var slot = CreateSlot<UIRewardInfoSlot>(nameof(UIRewardInfoSlot), null, pivot, 0.7f);
        if (slot != null) slot.Object.IsActive = false;
        return slot;
    }

    /// <summary>Fills the slots but hides their content, so that the window can reveal the rewards one by one.</summary>
    public static void SetSceneDropSlots(IUICommonDataStore dataStore, List<UISceneDropSlot> slots, List<UIRewardInfo> rewards) =>
        ShowSlots(slots, rewards, (slot, reward) =>
        {
            slot.inner.IsActive = slot.isFirstRewardObj.IsActive = false;
            slot.countText.Text = CodeHelper.GetCommaDigit(reward.count);
            slot.nameText.Object.IsActive = true;
            slot.nameText.Text = GetRewardName(reward, dataStore);
            slot.icon.Sprite = CodeHelper.GetSprite(reward.iconAtlas, reward.iconName);
            slot.SetReward(reward);
        });
}
