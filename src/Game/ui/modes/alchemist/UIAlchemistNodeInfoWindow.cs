/*
 * Builds a grid of difficulty toggles on the first refresh, then updates the selection,
 * recommended battle power and rewards at each later one. The window keeps no selection of its
 * own: the room and the difficulty are read from ClientLocalDataStore. A click on a toggle or on
 * the entrance button goes to eventHandler.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose the difficulty for a room of the alchemist's dungeon.</summary>
public sealed class UIAlchemistNodeInfoWindow : UILobbyWindowBase
{
    private const float RewardScale = 0.7f;

    public SceneObject difficultyGrid = null!;
    public ToggleGroup difficultyToggleGroup = null!;
    public Label nameText = null!;
    public Button entranceBtn = null!;

    private readonly List<UIAlchemistDifficultySlot> difficultySlots = [];

    private static int NodeId => ClientLocalDataStore.Instance.SelectedAlchemistNodeId;

    /// <summary>
    /// The entrance keeps its color just for the room after the last cleared one: with clearNodeId
    /// 4, room 5 is in color, and rooms 4 and 6 are grey.
    /// </summary>
    public override void Refresh()
    {
        base.Refresh();
        if (difficultySlots.Count == 0) CreateDifficulties();
        nameText.Text = string.Format(GetText("ZoneNumberDesc"), NodeId);
        foreach (var slot in difficultySlots) ShowDifficulty(slot);
        // Only make the button look disabled, because a click on it shows why the room can't be entered.
        entranceBtn.SetGrayScale(dataStore.GetAlchemistDungeon().clearNodeId + 1 != NodeId);
    }

    public void OnClick_Entrance() => eventHandler.OnClick_AlchemistEntranceBtn();

    private void CreateDifficulties()
    {
        foreach (var difficulty in Enum.GetValues<AlchemistDifficultyType>())
        {
            if (UIHelper.CreateSlot(nameof(UIAlchemistDifficultySlot), difficultySlots, difficultyGrid) is not { } slot) continue;
            slot.difficulty = difficulty;
            slot.toggle.Group = difficultyToggleGroup;
            // A neutral start, because ShowDifficulty sets the real state later in the same
            // Refresh.
            slot.toggle.SetSilently(false);
            slot.onValueChanged = OnSelect_Difficulty;
        }
    }

    private void ShowDifficulty(UIAlchemistDifficultySlot slot)
    {
        slot.toggle.SetSilently(slot.difficulty == ClientLocalDataStore.Instance.SelectedAlchemistDifficultyType);
        // Without a data row for this room and difficulty, the toggle is already updated but the
        // texts and rewards stay as they were.
        if (dataStore.GetAlchemistNodeData(NodeId, slot.difficulty) is not { } row) return;
        var power = string.Format(GetText("RecommendBattlePowerDesc"), CodeHelper.GetCommaDigit(row.BattlePower));
        slot.nameText.Text = TextManagerExtension.AddNote(slot.difficulty.GetName(), power);
        UIHelper.ShowRewards(UIHelper.GetUIRewardInfos(row, dataStore), slot.rewardInfoSlots, slot.rewardGrid, RewardScale, eventHandler);
    }

    private void OnSelect_Difficulty(AlchemistDifficultyType difficulty, bool isOn)
    {
        // Ignores the toggle that goes off, so a switch between two difficulties passes on just
        // the new one.
        if (isOn) eventHandler.OnSelect_AlchemistDifficulty(difficulty);
    }
}
