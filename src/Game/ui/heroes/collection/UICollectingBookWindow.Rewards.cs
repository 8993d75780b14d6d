/*
 * Shows the rewards of the selected hero or pet and lets the player claim them. ShowRewards
 * compares the reward table with the rewards already taken. A click passes the slot's needed grade
 * to OnClick_Reward, which adds the current selection and calls the event handler.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UICollectingBookWindow
{
    public SceneObject rewardGrid = null!;

    private readonly List<UICollectingBookRewardSlot> rewardSlots = [];

    private int SelectedId => collectionCategory == CollectionCategory.Pet ? selectedPetId : selectedCharacterId;

    private void ShowRewards(int id, string name, int grade)
    {
        var taken = dataStore.GetCollectionReward(collectionCategory, Type).FindAll(one => one.characterId == id);
        var rows = dataStore.GetCollectionRewardData(collectionCategory, Type);
        CreateCells(nameof(UICollectingBookRewardSlot), rewardSlots, rewardGrid, rows.Count, slot => slot.onClickBtn = OnClick_Reward);
        UIHelper.ShowSlots(rewardSlots, rows, (slot, row) =>
        {
            var isTaken = taken.Exists(one => one.needValue == row.NeedValue);
            ShowReward(slot, row, name);
            slot.tick.IsActive = isTaken;
            // At grade 3, an untaken reward that needs 3 can be claimed, but one that needs 5
            // can't. A reward that needs 0 still requires a grade above 0.
            slot.rewardBtn.Object.IsActive = grade > 0 && grade >= row.NeedValue && !isTaken;
        });
    }

    private void ShowReward(UICollectingBookRewardSlot slot, ClientCollectionReward row, string name)
    {
        slot.needValue = row.NeedValue;
        slot.descText.Text = string.Format(GetText(row.NeedValue == 0 ? "CollectionGetDesc" : "CollectionPromotionDesc"), name, row.NeedValue);
        slot.rewardImage.Sprite = UIHelper.GetSpriteReward(row.ERewardType, row.RewardId, dataStore);
        slot.costText.Text = row.RewardCount.ToString();
    }

    private void OnClick_Reward(int needValue) => eventHandler.OnClick_CollectionRewardBtn(SelectedId, collectionCategory, Type, needValue);

    /// <summary>
    /// Creates only the missing cells and sets up each once, so values that change belong in the
    /// fill that follows. The loop ends early if a cell can't be created, because the count would
    /// never be reached.
    /// </summary>
    private void CreateCells<T>(string template, List<T> cells, SceneObject grid, int count, Action<T> setUp) where T : Component
    {
        while (cells.Count < count && UIHelper.CreateSlot(template, cells, grid) is { } cell) setUp(cell);
    }
}
