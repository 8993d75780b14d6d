/*
 * OpenWindow chooses the heroes before the base class opens the window. Refresh looks up the
 * highest cleared stage and keeps its scene in the field stage, or goes back if there is no such
 * stage. Step then asks the data store for the possible clears of that scene, compares them with
 * the values in shown, and updates the texts and the reward button when they differ.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the offline mode, which repeats the highest cleared stage while the player is away. This costs entrance points.</summary>
public sealed class UIOfflineModeWindow : UILobbyWindowBase, IStep
{
    public Label entrancePointText = null!;
    public Label stageText = null!;
    public Label timeText = null!;
    public Label clearCountText = null!;
    public SceneObject characterGrid = null!;
    public Button rewardBtn = null!;

    private readonly List<UIOfflineModeCharacterSlot> characterSlots = [];
    /// <summary>
    /// Null until Refresh has found a cleared stage. Step does nothing before that.
    /// </summary>
    private ClientBattleScene? stage;

    /// <summary>The values that are shown at the moment. The texts are written only when these values change.</summary>
    private OfflineClears? shown;

    public override void OpenWindow()
    {
        // Done on opening and not in Refresh, so that a refresh of the open window doesn't
        // exchange the heroes.
        ShowRunners();
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        entrancePointText.Text = CodeHelper.GetCommaDigit(dataStore.GetAccount().entrancePoint);
        if (dataStore.GetHighStageClearScene() is not { } record || dataStore.GetBattleScene(record.sceneId) is not { } scene)
        {
            BackWindow();
            return;
        }

        var difficulty = ((WorldDifficulty)record.worldDifficulty).GetText();
        stageText.Text = string.Format(GetText("ProgressStageDesc"), TextManagerExtension.AddNote(GetText(scene.NameKey), difficulty));
        stage = scene;
        // Makes the next Step write the time, the count and the button again, even if the clears
        // are the same as before.
        shown = null;
    }

    public void OnClick_Reward() => eventHandler.OnClick_RewardOfflineMode();

    public void Step()
    {
        if (stage == null) return;
        var clears = dataStore.GetOfflineClears(stage);
        if (clears == shown) return;
        // Refresh writes the points only when it runs, so they are written here too, to match the
        // new clears.
        entrancePointText.Text = CodeHelper.GetCommaDigit(dataStore.GetAccount().entrancePoint);
        shown = clears;
        timeText.Text = string.Format(GetText("ProgressTimeDesc"), UIHelper.GetHourMinuteText(clears.Minutes));
        clearCountText.Text = string.Format(GetText("CanClearCountDesc"), clears.Count);
        rewardBtn.SetEnable(clears.Count > 0);
    }

    /// <summary>Shows some of the player's heroes, chosen at random each time.</summary>
    private void ShowRunners()
    {
        UIHelper.CreateSlot(nameof(UIOfflineModeCharacterSlot), characterSlots, characterGrid, 1, GameFixedConfig.MAX_OFFLINE_MODE_CHARACTER_COUNT);
        // The number of heroes to draw is the number of slots, so the slots have to be created
        // first. Only open heroes take part, and none is drawn twice.
        var runners = CodeHelper.DrawItem(dataStore.GetServerCharacters().FindAll(hero => hero.IsOpen()), characterSlots.Count, isDuplicated: false);
        UIHelper.ShowSlots(characterSlots, runners, (slot, hero) =>
        {
            slot.spineLoader.animDirection = AnimDirection.RIGHT;
            slot.spineLoader.LoadSpine(dataStore.GetCharacterData(hero.characterId)?.SpineName ?? "", "run");
        });
    }
}
