using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>The steps from loading the scene until the player sees the battle. Windows are created before the board.</summary>
public sealed partial class BattleMain
{
    private const string BattleUIKey = "Assets/Prefabs/UI/BattleUI" + ContentKeys.Template;

    protected override void OnCreate()
    {
        inputControl = new(World);
        LoadDesignData();
        CreateBattleUI();
        FindCommonObject();
        Server.SetIpAddress(CodeHelper.GetCurrentServerIpAddress());
        Server.SetObserver(this);
        Server.SetAccessToken(State.AccessToken);
        Server.onServerRespond = OnServerRespond;
        (Server.trySendReport, Server.tryAskForRun) = (null, null);
    }

    protected override void OnStart() => StartRoutine(StartUp());

    /// <summary>Runs one startup step per frame, so that the loading screen keeps moving and textures can be uploaded.</summary>
    private IEnumerator<Wait> StartUp()
    {
        yield return Wait.Frame;
        foreach (var step in (Action[])[InitUI, PreLoadAssets, InitField, InitSound, SpawnPet, InitRound])
        {
            step();
            yield return Wait.Frame;
        }

        commonObject.ShowBlockerWindow(false);
        commonObject.ShowLoadingWindow(false);
        phase.TryGo(BattleMainState.StartDirecting);
        Begin();
        windowController.RefreshWindow();
        if (SceneType.IsSellingHeroes()) StartRoutine(PreloadFigures());
    }

    private void PreLoadAssets() => CodeHelper.PreLoadAssets(poolObjectParent);

    /// <summary>Loads the figures of all heroes that the shop can offer, because a purchase would otherwise have to wait for them.</summary>
    private static IEnumerator<Wait> PreloadFigures()
    {
        foreach (var member in BattleData.SquadMembers())
            foreach (var direction in (AnimDirection[])[AnimDirection.BACK, AnimDirection.FRONT, AnimDirection.RIGHT])
            {
                ResourceLoader.LoadCharacterSkeletonDataAsset(CodeHelper.GetCharacterSkinSpine(member.characterId) + direction.GetSpineNamePostfix());
                yield return Wait.Frame;
            }
    }

    /// <summary>Starts or continues the run, then plays the story. Keep this order, because the run is saved again during the story.</summary>
    private void Begin()
    {
        // A new battle deletes older reports before it begins. If there is still a report, the scene was only loaded to send that report.
        if (IsRun && InterruptedRun.FindReport() is { } late)
        {
            ReportLate(late);
            return;
        }

        ResumeOrSaveRun();
        // The tutorial battle has no speed button in its first rounds.
        Hud?.ShowUserSpeedUp(IsUserCanSpeedUp());
        if (!TryShowStory(selectedSceneData.StartStoryDialogId, OnFinishPreload)) OnFinishPreload();
    }

    private void CreateBattleUI()
    {
        battleUI = PrefabFontHelper.Instance.CreateSlotInstance(BattleUIKey, null)?.GetComponent<BattleUI>()
            ?? throw new InvalidDataException($"{BattleUIKey} is missing or broken, and no battle can be shown without it.");
        battleUI.SetCamera(uiCamera, battleUICamera, overUICamera);
        battleUI.onClickOptionBtn = OnClick_OptionBtn;
    }

    private void InitUI()
    {
        var sceneName = World.Scenes.Active.Name;
        selectedSceneData = Data.GetBattleSceneByName(sceneName)
            ?? throw new InvalidDataException($"No row of the battle scenes has the name {sceneName}.");
        battleUI.SetBG(selectedSceneData.BgName, selectedSceneData.BgNameSub);
        Board.SetSceneType(SceneType);
        SelectStage();
        TakeSavedSquad();
        InitRun();
        InitWindows();
    }

    /// <summary>
    /// Selects this stage in the lobby, because the battle may have been started from the result window of another battle.
    /// </summary>
    private void SelectStage()
    {
        if (SceneType == SceneType.Stage && !selectedSceneData.IsTutorialScene()) Device.SelectScene(selectedSceneData.Id, SceneType);
    }

    private void InitRun()
    {
        (isPractice, Device.IsGuildRaidPractice) = (SceneType == SceneType.GuildRaidBoss && Device.IsGuildRaidPractice, false);
        var bonus = (int)State.GetMasteryEffectValue(MasteryEffectType.IncreaseStartBattleGold);
        battleData.SetGameLifeCount(selectedSceneData.GameLifeCount);
        battleData.Init(new(selectedSceneData.BattleGold, bonus));
        if (SceneType == SceneType.Stage && Device.StageBattleMode == StageBattleMode.TwoXMode) battleData.SetTwoXMode();
        if (SceneType == SceneType.Stage && Device.StageBattleMode == StageBattleMode.TotalWarMode) battleData.SetTotalWarMode();
        battleData.SetSceneId(selectedSceneData.Id);
        battleData.SelectSaleCharacters(false);
        dataStore.SetBattleData(battleData);
        Board.SetBattleData(battleData);
        battleData.onChangedBattleGold = OnChangedBattleGold;
        battleData.onUpgradeGrade = OnUpgradeBattleGrade;
        battleData.onAddedBattleItem = OnAddedBattleItem;
        battleData.onItemOverCharacter = OnItemOverCharacter;
        battleData.onItemReturned = ShowReturnedItem;
    }

    private void InitWindows()
    {
        battleEventHandler.AddObserver(this);
        windowController.InitBattle(dataStore, commonDataStore, battleEventHandler, battleUI.uiCanvas, uiCamera, battleUI.overUICanvas);
        windowController.InitCommon(battleEventHandler, commonDataStore, uiCamera, battleUI.overUICanvas);
        windowController.GetWindowType<UIToastMessageWindow>()?.MoveAboveShop();
        windowController.LateInit();
        windowController.onCloseWindow = OnCloseWindow;
        Hud?.EnableScoreText(SceneType.IsShowScore());
        Hud?.SetScore(score);
    }
}
