using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Scenes;

/// <summary>Checks whether a battle can start, and requests it. The battle's scene is loaded once the server has accepted the request.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_StartBattle(int stageId)
    {
        if (dataStore.GetBattleScene().Find(row => row.Id == stageId) is not { } scene) return;
        StartBattle(scene);
        windowController.OnClick_TutorialFocusTarget();
    }

    /// <summary>Saves which windows to open after the battle, and loads the battle's scene.</summary>
    protected override void EnterBattle(ClientBattleScene scene)
    {
        var isTakenUp = ContinuesRun(scene);
        // Don't enter the battle without its saved formation. The interrupted battle is kept, so that the player can try again.
        if (isTakenUp && LacksFormation(scene)) return;
        if (isTakenUp) SelectSceneOfRun(scene);
        // Save which windows to open after the battle. Do this last, because a failed start must not change anything.
        if (isTakenUp && !scene.IsTutorialScene()) InterruptedRun.OpenModeOnReturn(scene.ESceneType);
        else windowController.SaveWindowStackType();
        // The greeting would take the new battle for an interrupted one, and offer to continue it.
        greeting?.Stop();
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

    /// <summary>Returns the stage's id, or the tutorial battle's id if the player hasn't finished the first tutorial yet.</summary>
    private static int StageOrTutorial(int stageId) =>
        HasBegunFirstBattle() ? stageId : GameFixedConfig.TUTORIAL_SCENE_ID;

    private static bool HasBegunFirstBattle() =>
        Data.GetTutorial(TutorialStartEventType.FirstBattle1) is { } tutorial && State.GetTutorialProgress(tutorial.Id) != null;

    private void StartEventDungeon(GameEventType type, int sceneId)
    {
        var subId = CodeHelper.GetEventDungeonSubId(type, sceneId);
        if (subId != 0) Server.StartEventBossDungeon(Device.SelectedEventBossDungeonDifficulty, type, subId);
    }

    /// <summary>Calls <paramref name="start"/> if the last selected squad is full. Otherwise, shows a message.</summary>
    private void WithFullSquad(Action start)
    {
        if (State.IsFullBattleSquadMember()) start();
        else windowController.OpenMessageClientError(ClientErrorCode.ERROR_NOT_ENOUGH_SQUAD_MEMBER);
    }

    /// <summary>Starts a battle that uses a saved formation. If there is none, offers to set one up.</summary>
    private void WithSavedSquad(ClientBattleScene scene, Action start)
    {
        var mode = SavedFormationModes.Of(scene)[0];
        if (State.IsFullSavedSquadMember(mode)) start();
        else Confirm("NoSavedSquadMemberDesc", () => SetUpFormation((SavedFormationBattleMode)mode));
    }
}
