/*
 * Shows the dispatched heroes, the rewards gathered so far and the chests that can be opened.
 * Refresh updates the whole window from dataStore, while Step watches the clock and calls
 * ShowRewards when another minute has passed. The two share the minutes field, which ShowRewards
 * writes. Places for heroes are created once, up to the fixed maximum, and those beyond the
 * current level's limit are shown as locked.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>The dispatch window: heroes travel and gather rewards for up to a day. Stronger heroes and longer trips bring more.</summary>
public sealed partial class UIDispatchWindow : UILobbyWindowBase, IStep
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
    /// <summary>
    /// The number of open places at the current level. It is 0 until data has arrived, so clicks on
    /// places are ignored before that.
    /// </summary>
    private int maxCharacterCount;

    /// <summary>The travel time of the shown rewards, in minutes, or null before any rewards are shown. The rewards grow every minute.</summary>
    private int? minutes;

    public override void Refresh()
    {
        CreateCharacterSlotsOnce();
        base.Refresh();
        // Without a dispatch record or a row for its level, the window keeps what it shows.
        if (dataStore.GetServerDispatch() is not { } dispatch || dataStore.GetDispatchData(dispatch.level) is not { } row) return;
        // Must be set before RefreshCharacters, which uses it to decide which places are locked.
        maxCharacterCount = row.CharacterCount;
        RefreshCharacters();
        RefreshLevelUp(dispatch.level);
        ShowRewards();
        dispatchImage.Sprite = CodeHelper.GetSprite("LobbyImageDispatch", row.ResourceImage);
        var boxes = dataStore.GetItemStackCount(ItemType.DispatchTreasure);
        boxCountText.Text = CodeHelper.GetCommaDigit(boxes);
        openBoxBtn.SetEnable(boxes > 0);
    }

    public void Step()
    {
        // Compares whole minutes, so the rewards aren't rebuilt at each step. Null means that
        // Refresh hasn't shown any rewards yet, and there is nothing to update.
        if (minutes != null && dataStore.GetServerDispatch() is { } dispatch
            && DispatchYield.MinutesOf(dispatch, CodeHelper.UtcNow) != minutes)
            ShowRewards();
    }

    public void OnClick_Reward() => eventHandler.OnClick_DispatchReward();

    public void OnClick_OpenBox() => eventHandler.OnClick_OpenDispatchRewardBox();

    public void OnClick_BoxRate() => eventHandler.OnClick_OpenDispatchBoxRateBtn();

    private void CreateCharacterSlotsOnce()
    {
        if (characterSlots.Count > 0) return;
        // Creates the locked places too, so a higher level needs no new slots, just another
        // SetLock.
        UIHelper.CreateSlot(nameof(UIDispatchCharacterSlot), characterSlots, characterGrid, 1, GameFixedConfig.MAX_DISPATCH_CHARACTER_COUNT);
        for (var i = 0; i < characterSlots.Count; i++) (characterSlots[i].position, characterSlots[i].onClickSlot) = (i, OnClick_Character);
        characterSlots[0].Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_DispatchPlusBtn);
        AddTutorialFocus();
    }

    private void OnClick_Character(int position)
    {
        // Positions start at 0: with a limit of 3, places 0 to 2 respond and place 3 doesn't.
        if (position < maxCharacterCount) eventHandler.OnClick_DispatchCharacterSlot(position);
    }

    private void RefreshCharacters()
    {
        var placed = dataStore.GetDispatchCharacters();
        foreach (var slot in characterSlots)
        {
            // Also clears the hero from the last refresh, so a place whose hero was withdrawn
            // becomes empty.
            slot.SetLock(slot.position >= maxCharacterCount);
            // A place is empty if it has no entry or if its entry has characterId 0. Both leave
            // the slot as SetLock has set it.
            if (slot.position >= maxCharacterCount
                || placed.Find(one => one.position == slot.position) is not { characterId: not 0 and var characterId }) continue;
            slot.SetCharacter(characterId, dataStore.GetServerCharacter(characterId));
        }
    }

    private void ShowRewards()
    {
        // Without a yield, the old rewards stay, and so does minutes, so Step tries again.
        if (UIHelper.GetDispatchYield(dataStore) is not { } yield) return;
        // Remembers which minute is on display, for the comparison in Step.
        minutes = yield.Minutes;
        timeText.Text = UIHelper.GetHourMinuteText(yield.Minutes);
        var boxRewards = dataStore.GetDispatchBoxRewards().Select(reward =>
            UIHelper.GetUIRewardInfo(reward.ERewardType, reward.RewardId, yield.InChest(reward), dataStore)).ToList();
        UIHelper.ShowRewards(boxRewards, boxRewardSlots, boxRewardGrid, 0.5f, eventHandler);
        // Turns the row's counts into the gathered amounts. The order must stay the same, because
        // types, ids and counts are passed on as parallel lists.
        List<int> counts = [.. yield.Row.RewardCounts.Select(yield.Gathered)];
        var rewards = UIHelper.GetUIRewardInfos(yield.Row.RewardTypes, yield.Row.RewardIds, counts, dataStore);
        UIHelper.ShowRewards(rewards, levelRewardSlots, levelRewardGrid, 0.6f, eventHandler);
        // There is nothing to claim while the yield is empty, for example right after the start if
        // no reward has accrued.
        rewardBtn.SetEnable(!yield.IsEmpty);
    }
}
