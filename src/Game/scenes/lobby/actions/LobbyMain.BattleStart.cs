using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Scenes;

/// <summary>The last look before a battle is asked for. The battle's scene is loaded when the server has agreed.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_StartBattle(int stageId)
    {
        if (dataStore.GetBattleScene().Find(row => row.Id == stageId) is not { } scene) return;
        StartBattle(scene);
        windowController.OnClick_TutorialFocusTarget();
    }

    /// <summary>Back from the battle the windows are open again. Only here: a start that comes to nothing must leave nothing behind.</summary>
    protected override void EnterBattle(ClientBattleScene scene)
    {
        var isTakenUp = TakesUpRun(scene);
        // Who asks once more finds it as it was.
        if (isTakenUp && LacksFormation(scene)) return;
        if (isTakenUp) SelectSceneOfRun(scene);
        if (isTakenUp && !scene.IsTutorialScene()) InterruptedRun.LeadBackTo(scene.ESceneType);
        else windowController.SaveWindowStackType();
        base.EnterBattle(scene);
    }

    private void StartBattle(ClientBattleScene scene)
    {
        switch (scene.ESceneType)
        {
            case SceneType.Stage:
                WithFullSquad(() => WarnOfFullRunes(() => Server.StartStageBattle(StageOrTutorial(scene.Id), isContinue: false, isRetry: false)));
                break;
            case SceneType.DailyDungeon:
                var dungeon = scene.EDailyDungeonType;
                WithSavedSquad(scene, () => Server.StartDailyDungeon(dungeon, Data.SelectedStageDifficulty));
                break;
            case SceneType.InfiniteTower:
                WithSavedSquad(scene, Server.StartInfiniteTower);
                break;
            case SceneType.BattleGround:
                WithFullSquad(() => Server.StartBattleGround(scene.Id));
                break;
            case SceneType.AlchemistDungeon:
                WithFullSquad(Server.StartAlchemistDungeon);
                break;
            default:
                if (scene.ESceneType.GetEventType() is { } type) WithFullSquad(() => StartEventDungeon(type, scene.Id));
                break;
        }
    }

    /// <summary>A stage that is entered before the first tutorial becomes that tutorial.</summary>
    private static int StageOrTutorial(int stageId) =>
        HasBegunFirstBattle() ? stageId : GameFixedConfig.TUTORIAL_SCENE_ID;

    private static bool HasBegunFirstBattle() =>
        Data.GetTutorial(TutorialStartEventType.FirstBattle1) is { } tutorial && State.GetTutorialProgress(tutorial.Id) != null;

    private void StartEventDungeon(GameEventType type, int sceneId)
    {
        var subId = CodeHelper.GetEventDungeonSubId(type, sceneId);
        if (subId != 0) Server.StartEventBossDungeon(Device.SelectedEventBossDungeonDifficulty, type, subId);
    }

    /// <summary>For battles of the squad that was chosen last.</summary>
    private void WithFullSquad(Action start)
    {
        if (State.IsFullBattleSquadMember()) start();
        else windowController.OpenMessageClientError(ClientErrorCode.ERROR_NOT_ENOUGH_SQUAD_MEMBER);
    }

    /// <summary>For battles of a formation that was set up beforehand.</summary>
    private void WithSavedSquad(ClientBattleScene scene, Action start)
    {
        var mode = SavedFormationModes.Of(scene)[0];
        if (State.IsFullSavedSquadMember(mode)) start();
        else Confirm("NoSavedSquadMemberDesc", () => SetUpFormation((SavedFormationBattleMode)mode));
    }
}
