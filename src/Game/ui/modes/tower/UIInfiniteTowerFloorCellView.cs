/*
 * Derives the look of a floor from two numbers, the last cleared floor and the selected one, and
 * keeps the floor's own number so that a click can report it. SetData switches each marker either
 * on or off, so a cell can be filled again for another floor.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a floor of the tower, and whether the floor is cleared, next or still locked.</summary>
public sealed class UIInfiniteTowerFloorCellView : Widget
{
    public Label floorText = null!;
    public SceneObject lockImg = null!;
    public SceneObject checkImg = null!;
    public SceneObject brightImg = null!;
    public SceneObject selectedImg = null!;
    public UIRewardInfoSlot rewardInfoSlot = null!;

    [SetByCode]
    public int floor;

    [SetByCode]
    public Action<int>? onClick;

    public void SetData(ClientInfiniteTower row, int clearFloor, int selectedFloor, IUICommonDataStore dataStore, IUICommonEventHandler eventHandler)
    {
        floor = row.Floor;
        floorText.Text = floor.ToString();
        // With clearFloor 4, floors up to 4 get the check mark, 5 is bright and 6 upwards are
        // locked.
        lockImg.IsActive = floor > clearFloor + 1;
        checkImg.IsActive = floor <= clearFloor;
        brightImg.IsActive = floor == clearFloor + 1;
        selectedImg.IsActive = floor == selectedFloor;
        rewardInfoSlot.SetSlot(UIHelper.GetUIRewardInfo(row.ERewardType, row.RewardId, row.RewardCount, dataStore), eventHandler);
    }

    public void OnClick_Floor() => onClick?.Invoke(floor);
}
