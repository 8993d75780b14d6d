using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses that start a battle, either in the lobby or right after another battle.</summary>
public abstract partial class GameMain
{
    public virtual void OnStartStageBattle(StartStageBattleResponse response)
    {
        State.SetAccount(response.account);
        State.SetStageBattle(response.stageBattle);
        State.ChangeBattleModePreset(response.battleMode, response.presetId);
        LoadBattle(Data.GetBattleScene(State.stageBattle.sceneId));
    }

    /// <summary>Enters the tower battle that the server has started. All floors use the same scene.</summary>
    public virtual void OnStartInfiniteTower(StartInfiniteTowerResponse response)
    {
        State.SetInfiniteTowerBattleFloor(response.battleFloor);
        State.ChangeBattleModePreset((int)PresetBattleMode.InfiniteTower, response.presetId);
        State.SetStageBattle(response.stageBattle);
        LoadBattle(Data.GetBattleSceneType(SceneType.InfiniteTower));
    }

    public virtual void OnStartDailyDungeon(StartDailyDungeonResponse response)
    {
        State.SetStageBattle(response.stageBattle);
        State.ChangeBattleModePreset(response.presetBattleMode, response.presetId);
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
