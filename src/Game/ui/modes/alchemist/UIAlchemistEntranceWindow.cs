/*
 * Prepares a fight in the room and difficulty that ClientLocalDataStore holds as selected.
 * OpenWindow finds the scene for the monster display, opens the window through the base class, and
 * then switches to a squad with fights left if the selected one has none. Refresh fills in the
 * texts and rewards, and RefreshEntranceCount decides whether the player may enter. Choosing
 * another preset repeats only that last step. The number of fights comes from the stored formation
 * once it is locked, and from AlchemistSquads before that.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Opens before a battle in the alchemist's dungeon. Shows the room's monsters and rewards, and the player's squad.</summary>
public sealed class UIAlchemistEntranceWindow : UISquadWindowBase
{
    private const float RewardScale = 0.7f;

    public Button enterBtn = null!;
    public Button setFormationBtn = null!;
    public Label entranceCountText = null!;
    public Label difficultyText = null!;
    public Label nameText = null!;
    public Label battlePowerText = null!;
    public SceneObject rewardGrid = null!;
    public UIStageMonsterInfo monsterInfo = null!;

    private readonly List<UIRewardInfoSlot> rewardInfoSlots = [];
    private int selectedSceneId = 1;

    protected override PresetBattleMode SquadMode => PresetBattleMode.AlchemistDungeon;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.AlchemistDungeon;

    public override void OpenWindow()
    {
        // Takes the first scene of the dungeon's type. If there is none, the earlier id stays,
        // which is 1 at the start.
        selectedSceneId = dataStore.GetBattleScene().Find(scene => scene.ESceneType == SceneType.AlchemistDungeon)?.Id ?? selectedSceneId;
        base.OpenWindow();
        // With 0, 0 and 2 fights left and the first squad selected, this switches to the third. If
        // no squad has any left, the selection stays as it is.
        if (CountFights(Page.selectedPresetId) == 0 && Squads.Find(squad => CountFights(squad.presetId) > 0) is { } rested)
            Page.OnClick_PresetNum(rested.presetId);
        // The monsters are filled in only on opening, so a later Refresh leaves them unchanged.
        monsterInfo.Refresh(selectedSceneId, dataStore, eventHandler);
    }

    public override void Refresh()
    {
        base.Refresh();
        // This comes before the early return below, so the enter button is updated even if the
        // room has no data.
        RefreshEntranceCount();
        var node = ClientLocalDataStore.Instance.SelectedAlchemistNodeId;
        var difficulty = ClientLocalDataStore.Instance.SelectedAlchemistDifficultyType;
        // Close the window if its room is no longer the next one. Use a delayed call, because the window may still be opening.
        if (dataStore.GetAlchemistDungeon().clearNodeId + 1 != node) CallLater(nameof(BackWindow), 0);
        nameText.Text = string.Format(GetText("AlchemistDungeonNameDesc"), node);
        difficultyText.Text = string.Format(GetText("DifficultyDesc"), difficulty.GetName());
        // Without a row for this room and difficulty, the recommended power and the rewards keep
        // what they showed before.
        if (dataStore.GetAlchemistNodeData(node, difficulty) is not { } row) return;
        battlePowerText.Text = string.Format(GetText("RecommendBattlePowerDesc"), CodeHelper.GetCommaDigit(row.BattlePower));
        UIHelper.ShowRewards(UIHelper.GetUIRewardInfos(row, dataStore), rewardInfoSlots, rewardGrid, RewardScale, eventHandler);
    }

    public void OnClick_Enter() => eventHandler.OnClick_StartAlchemistBattle();

    public override void OnClick_SetFormation() => eventHandler.OnClick_AlchemistEditSquad();

    /// <summary>Updates the number of fights left, because each squad has its own number.</summary>
    protected override void OnClick_PresetNum(int presetId) => RefreshEntranceCount();

    private void RefreshEntranceCount()
    {
        var fights = CountFights(Page.selectedPresetId);
        entranceCountText.Text = string.Format(GetText("RemainSquadActionCountDesc"), fights);
        var hasBegun = AlchemistSquads.HaveBegun(Squads);
        // The first reason that applies wins, so the order matters: the week's refusal, then
        // squads that are not confirmed, then the fights left. If confirmed squads have 0 and 2
        // fights left and the first is selected, the check for all squads being tired fails, and
        // Page.IsReady picks between the last two messages.
        SetRefusal(enterBtn, RefusalOfWeek is { Length: > 0 } refusal ? refusal
            : !hasBegun ? nameof(ClientErrorCode.ERROR_Not_Confirm_Alchemist_Squad)
            : fights > 0 ? ""
            : !Squads.Exists(squad => CountFights(squad.presetId) > 0) ? "AllSquadsAreTired"
            : Page.IsReady ? nameof(ServerErrorCode.NO_ENOUGH_ALCHEMIST_SQUAD_ENTRANCE_COUNT) : "SquadStaysAtHome");
        // Exactly one of the two buttons is gold: the formation button until the squads are
        // confirmed, and the enter button from then on.
        enterBtn.SetGold(hasBegun);
        setFormationBtn.SetGold(!hasBegun);
    }

    /// <summary>
    /// The store is asked again at each use, so no list is kept here that could become outdated.
    /// </summary>
    private List<ServerAlchemistDungeonFormation> Squads => dataStore.GetAlchemistDungeonFormations();

    /// <summary>Returns how many fights the squad has left or, before the squads are confirmed, how many it will have.</summary>
    private int CountFights(int presetId) => dataStore.GetAlchemistDungeonFormation(presetId) is { locked: true } squad
        ? squad.entranceCount
        : AlchemistSquads.FightsOf(presetId, FullSquads);
}
