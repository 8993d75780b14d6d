using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses that start a battle, either in the lobby or right after another battle.</summary>
public abstract partial class GameMain
{
    public virtual void OnStartStageBattle(StartStageBattleResponse answer)
    {
        State.SetAccount(answer.account);
        State.SetStageBattle(answer.stageBattle);
        State.ChangeBattleModePreset(answer.battleMode, answer.presetId);
        LoadBattle(Data.GetBattleScene(State.stageBattle.sceneId));
    }

    /// <summary>Enters the tower battle that the server has started. All floors use the same scene.</summary>
    public virtual void OnStartInfiniteTower(StartInfiniteTowerResponse answer)
    {
        State.SetInfiniteTowerBattleFloor(answer.battleFloor);
        State.ChangeBattleModePreset((int)PresetBattleMode.InfiniteTower, answer.presetId);
        State.SetStageBattle(answer.stageBattle);
        LoadBattle(Data.GetBattleSceneType(SceneType.InfiniteTower));
    }

    public virtual void OnStartDailyDungeon(StartDailyDungeonResponse answer)
    {
        State.SetStageBattle(answer.stageBattle);
        State.ChangeBattleModePreset(answer.presetBattleMode, answer.presetId);
        LoadBattle(Data.GetBattleScene(State.stageBattle.sceneId));
        windowController.RefreshWindow<UILobbyMainWindow>();
    }

    protected void LoadBattle(ClientBattleScene? scene)
    {
        if (scene == null) throw new InvalidDataException("The server has started a battle in a scene that no table knows.");
        if (!scene.ESceneType.IsFormation()) InterruptedRun.Begin(scene);
        EnterBattle(scene);
    }

    /// <summary>Loads the battle's scene. The loading window stays open until the battle closes it.</summary>
    protected virtual void EnterBattle(ClientBattleScene scene) => commonObject.LoadScene(scene.SceneName, hideLoadingWindow: false);
}
