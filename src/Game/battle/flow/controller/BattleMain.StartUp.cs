using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>From the creation of the scene to its first view. Windows come first, the board a frame later.</summary>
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

    /// <summary>In steps, between which the loading picture moves. Each comes before its frame is drawn, which then leaves large textures for
    /// a later one.</summary>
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
        if (SceneType.IsSellingHeroes()) StartRoutine(ReadFiguresAhead());
    }

    private void PreLoadAssets() => CodeHelper.PreLoadAssets(poolObjectParent);

    /// <summary>Those of everybody on offer, one a frame, so that no purchase waits for them.</summary>
    private static IEnumerator<Wait> ReadFiguresAhead()
    {
        foreach (var member in BattleData.SquadMembers())
            foreach (var direction in (AnimDirection[])[AnimDirection.BACK, AnimDirection.FRONT, AnimDirection.RIGHT])
            {
                ResourceLoader.LoadCharacterSkeletonDataAsset(CodeHelper.GetCharacterSkinSpine(member.characterId) + direction.GetSpineNamePostfix());
                yield return Wait.Frame;
            }
    }

    /// <summary>A stored run is put back first: what closes during the story stores the run anew.</summary>
    private void Begin()
    {
        // A battle that is begun has none: this scene was loaded for the report alone.
        if (IsRun && InterruptedRun.FindReport() is { } late)
        {
            ReportLate(late);
            return;
        }

        ResumeOrSaveRun();
        // The first night has none in its first rounds.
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

    /// <summary>The lobby comes back with the stage that was fought last, whether it was chosen there or followed from another battle.</summary>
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
        battleData.onLeftOver = OnLeftOver;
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
