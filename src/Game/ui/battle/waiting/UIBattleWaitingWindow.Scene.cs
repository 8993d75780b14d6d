using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the state of the run: scene, current and next rounds, gold, lives and squad size.</summary>
public sealed partial class UIBattleWaitingWindow
{
    private const int BriefRounds = GameFixedConfig.MAX_STAGE_BRIEF_SLOT_COUNT;
    private const float NameSize = 26;
    private const float LoneNameSize = 36; // Used if there is no text below the name.
    private const string FullColor = "#6F5943FF";

    /// <summary>The layout of the battle's name if no lives are shown. The name is in the middle, beside the icon.</summary>
    private static readonly TextPlace Alone = new(Width: 360, Height: 0, IconSize: 54, IconHeight: 2);

    /// <summary>The layout of the battle's name if lives are shown below it. The name can be long, so it has its own line.</summary>
    private static readonly TextPlace AmongOthers = new(Width: 528, Height: 7, IconSize: 42, IconHeight: -8);

    public RectNode sceneTexts = null!;
    public RectNode sceneIcon = null!;
    public Label difficultyText = null!;
    public Label stageText = null!;

    /// <summary>The gold, squad size and buttons of a run. Hidden in battles that the player can't prepare for.</summary>
    public SceneObject ownedObj = null!;
    public Label goldLabel = null!;
    public Label capacityLabel = null!;
    public Label gameLifeCountText = null!;

    /// <summary>The number of lives left, with its icon. Only runs of several rounds have more than one life.</summary>
    public SceneObject gameLifeObj = null!;
    public SceneObject stageBriefSlotGrid = null!;

    /// <summary>The parent object of the round overview.</summary>
    public SceneObject briefObj = null!;

    private readonly List<UIBattleStageBriefSlot> stageBriefSlots = [];

    private void RefreshRun()
    {
        ownedObj.IsActive = !battleDataStore.GetCurrentSceneType().IsFixedCamera();
        goldLabel.Text = $"{battleDataStore.GetBattleGold()}";
        gameLifeCountText.Text = $"{battleDataStore.GetBattleStageLifeCount()}";
        var (count, capacity) = (battleDataStore.GetBattleCharacterCount(), battleDataStore.GetBattleCapacity());
        if (count >= capacity) capacityLabel.Color = UIHelper.GetHexColor(FullColor);
        capacityLabel.Text = count >= capacity ? $"{count}/{capacity}" : $"<#df3f3fff>{count}</color>/{capacity}";
    }

    /// <summary>Shows the group of five rounds that contains the current round.</summary>
    private void RefreshBrief()
    {
        if (stageBriefSlots.Count == 0) UIHelper.CreateSlot(nameof(UIBattleStageBriefSlot), stageBriefSlots, stageBriefSlotGrid, 1, BriefRounds);
        var present = battleDataStore.GetCurrentRound() - 1;
        for (var i = 0; i < stageBriefSlots.Count; i++)
        {
            if (commonDataStore.GetStageRound(SceneType.Stage, present / BriefRounds * BriefRounds + i + 1) is not { } round) continue;
            var slot = stageBriefSlots[i];
            slot.stateIcon.Sprite = CodeHelper.GetSprite("UI_Common", round.ResourceIcon);
            slot.checkMark.IsActive = i < present % BriefRounds;
            slot.currentIcon.IsActive = i == present % BriefRounds;
        }
    }

    private void RefreshSceneTexts()
    {
        stageText.Object.IsActive = false;
        if (commonDataStore.GetBattleScene(battleDataStore.GetBattleSceneId()) is not { } scene) return;
        difficultyText.Text = DescribeScene(scene);
        gameLifeObj.IsActive = scene.ESceneType.IsBattleRoundType();
        PlaceSceneTexts(gameLifeObj.IsActive ? AmongOthers : Alone);
        stageText.Text = DescribeStep(scene);
        stageText.Object.IsActive = stageText.Text.Length > 0;
        difficultyText.FontSize = stageText.Object.IsActive ? NameSize : LoneNameSize;
    }

    private void PlaceSceneTexts(TextPlace place)
    {
        sceneTexts.AnchoredPosition = new(0, place.Height);
        sceneTexts.Size = sceneTexts.Size with { X = place.Width };
        sceneIcon.AnchoredPosition = sceneIcon.AnchoredPosition with { Y = place.IconHeight };
        sceneIcon.Size = new(place.IconSize);
    }

    /// <summary>Returns the text below the battle's name, such as the current round, or an empty string.</summary>
    private string DescribeStep(ClientBattleScene scene)
    {
        if (scene.ESceneType == SceneType.PvPTotalWarFormation) return GetText(battleDataStore.IsSettingUpSecondSquad() ? "RearParty" : "AdvanceParty");
        // Return the name of the tower here, because `DescribeScene` returns only the floor.
        if (scene.ESceneType == SceneType.InfiniteTowerFormation) return GetText(scene.NameKey);
        if (!scene.ESceneType.IsCountingRounds()) return "";
        var rounds = CodeHelper.GetMaxRoundCount(scene, commonDataStore.GetSelectedWorldDifficulty());
        return TextManagerExtension.GetLabelled("Round", $"{battleDataStore.GetCurrentRound()}/{rounds}");
    }

    private string DescribeScene(ClientBattleScene scene)
    {
        var name = CodeHelper.NameBattle(scene);
        var device = ClientLocalDataStore.Instance;
        return scene.ESceneType switch
        {
            SceneType.DailyDungeon => Fill("DailyDungeonStepName", name, ClientDataStore.Instance.SelectedStageDifficulty),
            SceneType.InfiniteTower or SceneType.InfiniteTowerFormation =>
                Fill("InfiniteTowerFloorNum", commonDataStore.GetSelectedInfiniteTowerFloor()),
            SceneType.EventBossDungeon or SceneType.EventHeroDungeon or SceneType.EventScarecrowDungeon =>
                Fill("DailyDungeonStepName", name, device.SelectedEventBossDungeonDifficulty),
            SceneType.AlchemistDungeon => Fill("AlchemistDungeonStepName", name, device.SelectedAlchemistNodeId),
            SceneType.TrialDungeon => Fill("TrialDungeonNameDesc", device.SelectedTrialStageId),
            _ => name,
        };
    }

    private static string Fill(string key, params object[] values) => string.Format(GetText(key), values);

    private readonly record struct TextPlace(float Width, float Height, float IconSize, float IconHeight);
}
