using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Opens before a stage of the trial. Heroes with certain synergies can't take part.</summary>
public sealed class UITrialEntranceWindow : UISquadWindowBase
{
    private const float RewardScale = 0.7f;

    /// <summary>The id of the shown stage. Set this before the window opens. By default, it is the stage that the player selected last.</summary>
    [SetByCode]
    public int selectedTrialId = ClientLocalDataStore.Instance.SelectedTrialStageId;

    public Button enterBtn = null!;
    public Button setFormationBtn = null!;
    public Label nameText = null!;
    public SceneObject synergyGrid = null!;
    public SceneObject rewardGrid = null!;
    public UIStageMonsterInfo monsterInfo = null!;

    private readonly List<UILobbySynergySlot> synergySlots = [];
    private readonly List<UIRewardInfoSlot> rewardInfoSlots = [];
    private int selectedSceneId = 1;

    protected override PresetBattleMode SquadMode => PresetBattleMode.Trial;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.Trial;

    public override void OpenWindow()
    {
        selectedSceneId = dataStore.GetBattleScene().Find(scene => scene.ESceneType == SceneType.TrialDungeon)?.Id ?? selectedSceneId;
        base.OpenWindow();
        monsterInfo.Refresh(selectedSceneId, dataStore, eventHandler);
    }

    public override void Refresh()
    {
        base.Refresh();
        var next = dataStore.GetTrialDungeon().clearedStageId + 1;
        if (next < selectedTrialId) SelectStage(next);
        // Close the window if the stage has been won. Use a delayed call, because the window may still be opening.
        else if (next != selectedTrialId) CallLater(nameof(BackWindow), 0);
        nameText.Text = string.Format(GetText("TrialDungeonNameDesc"), selectedTrialId);
        ShowSynergies();
        SetStart(enterBtn, RefusalOfWeek);
        ShowWay(enterBtn, setFormationBtn);
        var rewards = dataStore.GetTrialDungeonData(selectedTrialId) is { } row ? UIHelper.GetUIRewardInfos(row, dataStore) : [];
        UIHelper.ShowRewards(rewards, rewardInfoSlots, rewardGrid, RewardScale, eventHandler);
    }

    public void OnClick_Enter() => eventHandler.OnClick_StartTrialBattle(selectedTrialId);

    public override void OnClick_SetFormation() => eventHandler.OnClick_SetTrialFormation(selectedTrialId);

    /// <summary>Switches to the player's next stage, because a new week has reset the trial. The squad keeps all heroes who can take part.</summary>
    private void SelectStage(int trialId)
    {
        selectedTrialId = ClientLocalDataStore.Instance.SelectedTrialStageId = trialId;
        monsterInfo.Refresh(selectedSceneId, dataStore, eventHandler);
    }

    private void ShowSynergies()
    {
        var synergies = dataStore.GetTrialLimitedSynergies(selectedTrialId)
            .Select(type => dataStore.GetBattleSynergyData().Find(row => row.GetSynergyType() == type))
            .OfType<Data.Client.ClientBattleSynergy>().ToList();
        UIHelper.CreateSlot(nameof(UILobbySynergySlot), synergySlots, synergyGrid, 1, synergies.Count);
        foreach (var slot in synergySlots) slot.Object.IsActive = false;
        UIHelper.UpdateSynergySlot(synergies, synergySlots, isShowText: true, eventHandler);
    }
}
