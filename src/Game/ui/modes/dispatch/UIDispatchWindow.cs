using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Sends heroes travelling. What they bring grows with their strength and with the time, for one day at most.</summary>
public sealed partial class UIDispatchWindow : UILobbyWindowBase
{
    public Image dispatchImage = null!;
    public Label timeText = null!;
    public SceneObject characterGrid = null!;
    public Button rewardBtn = null!;
    public SceneObject boxRewardGrid = null!;
    public SceneObject levelRewardGrid = null!;
    public Label boxCountText = null!;
    public Button openBoxBtn = null!;

    private readonly List<UIDispatchCharacterSlot> characterSlots = [];
    private readonly List<UIRewardInfoSlot> boxRewardSlots = [];
    private readonly List<UIRewardInfoSlot> levelRewardSlots = [];
    private int maxCharacterCount;

    /// <summary>Of all travellers.</summary>
    private int totalGrade;
    private int totalLevel;

    public override void Refresh()
    {
        CreateCharacterSlotsOnce();
        base.Refresh();
        if (dataStore.GetServerDispatch() is not { } dispatch || dataStore.GetDispatchData(dispatch.level) is not { } row) return;
        maxCharacterCount = row.CharacterCount;
        RefreshCharacters();
        RefreshLevelUp(dispatch.level);
        var minutes = GetPassedMinutes(dispatch.lastReceivedTime);
        timeText.Text = UIHelper.GetHourMinuteText(minutes);
        ShowRewards(row, minutes);
        dispatchImage.Sprite = CodeHelper.GetSprite("LobbyImageDispatch", row.ResourceImage);
        var boxes = dataStore.GetItemStackCount(ItemType.DispatchTreasure);
        boxCountText.Text = boxes.ToString();
        openBoxBtn.SetEnable(boxes > 0);
    }

    public void OnClick_Reward() => eventHandler.OnClick_DispatchReward();

    public void OnClick_OpenBox() => eventHandler.OnClick_OpenDispatchRewardBox();

    public void OnClick_BoxRate() => eventHandler.OnClick_OpenDispatchBoxRateBtn();

    private void CreateCharacterSlotsOnce()
    {
        if (characterSlots.Count > 0) return;
        UIHelper.CreateSlot(nameof(UIDispatchCharacterSlot), characterSlots, characterGrid, 1, GameFixedConfig.MAX_DISPATCH_CHARACTER_COUNT);
        for (var i = 0; i < characterSlots.Count; i++) (characterSlots[i].position, characterSlots[i].onClickSlot) = (i, OnClick_Character);
        characterSlots[0].Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_DispatchPlusBtn);
        AddTutorialFocus();
    }

    private void OnClick_Character(int position)
    {
        if (position < maxCharacterCount) eventHandler.OnClick_DispatchCharacterSlot(position);
    }

    private void RefreshCharacters()
    {
        totalGrade = totalLevel = 0;
        var placed = dataStore.GetDispatchCharacters();
        foreach (var slot in characterSlots)
        {
            slot.SetLock(slot.position >= maxCharacterCount);
            if (slot.position >= maxCharacterCount
                || placed.Find(one => one.position == slot.position) is not { characterId: not 0 and var characterId }) continue;
            var hero = dataStore.GetServerCharacter(characterId);
            slot.SetCharacter(characterId, hero);
            totalGrade += hero?.grade ?? 0;
            totalLevel += hero?.level ?? 0;
        }
    }

    private static int GetPassedMinutes(long since) => Math.Clamp(
        (int)(CodeHelper.UtcNow - CodeHelper.ConvertUnixTimeStampToUTCTime(since)).TotalMinutes, 0, GameFixedConfig.MAX_DISPATCH_PASS_MINUTE);

    private void ShowRewards(ClientDispatch row, int minutes)
    {
        var boxRewards = dataStore.GetDispatchBoxRewards().Select(reward =>
            UIHelper.GetUIRewardInfo(reward.ERewardType, reward.RewardId, Product(reward.RewardCount), dataStore)).ToList();
        UIHelper.ShowRewards(boxRewards, boxRewardSlots, boxRewardGrid, 0.5f, eventHandler);
        var rewards = UIHelper.GetUIRewardInfos(row.RewardTypes, row.RewardIds, [.. row.RewardCounts.Select(Product)], dataStore);
        UIHelper.ShowRewards(rewards, levelRewardSlots, levelRewardGrid, 0.6f, eventHandler);
        rewardBtn.SetEnable(rewards.Sum(reward => (long)reward.count) > 0);

        int Product(int count) => CodeHelper.GetDispatchProduct(count, totalGrade, totalLevel, minutes);
    }
}
