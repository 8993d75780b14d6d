using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Scenes;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>
/// Controls a battle scene. The folders beside this one hold its parts by topic: the start of the scene here, then the rounds, what
/// stands on the board, shop, bench, rewards, the stored run and the reports to the server. The run's rules are those of
/// <see cref="BattleData"/>, the fight itself those of <see cref="BattleMapManager"/>.
/// </summary>
public sealed partial class BattleMain : GameMain, IUIBattleEventHandlerObserver, IServerBattleResponseObserver, IStep
{
    public Camera uiCamera = null!;
    public Camera battleUICamera = null!;
    public Camera overUICamera = null!;

    /// <summary>Sees the board and its figures.</summary>
    public Camera characterCamera = null!;

    /// <summary>Glides between the battle, closed, and the waiting room, open.</summary>
    public OpenCloseTween characterCameraTween = null!;

    public PathGrid pathGrid = null!;
    public SceneObject characterParent = null!;
    public SceneObject projectileParent = null!;
    public string victoryBGMName = "";
    public string loseBGMName = "";

    /// <summary>Effect on the cell below a dragged unit.</summary>
    public string dragSlotEffectName = "";

    /// <summary>Only analytics read it.</summary>
    private const int stageLevel = 1;

    private readonly BattleData battleData = new();
    private readonly UIBattleDataStore dataStore = new();
    private readonly UICommonDataStore commonDataStore = new();
    private readonly UIBattleEventHandler battleEventHandler = new();
    private readonly EventTimer roundLimitTimer = new();
    private InputControl inputControl = null!;
    private BattleUI battleUI = null!;
    private ClientBattleScene selectedSceneData = null!;
    private readonly BattlePhase phase = new();

    private static BattleMapManager Board => BattleMapManager.Instance;

    private UIBattleWaitingWindow? WaitingWindow => windowController.BattleWaitingWindow;

    private UIBattleHUD? Hud => windowController.BattleHUD;

    private SceneType SceneType => selectedSceneData.ESceneType;

    private static WorldDifficulty Difficulty => (WorldDifficulty)Device.SelectedWorldDifficulty;

    public void Step()
    {
        if (!phase.IsStanding) return;
        FollowWindow();
        roundLimitTimer.Update();
        Board.Update();
        if (windowController.IsOpenedWindow()) inputControl.Disable();
        else inputControl.Update();
        EndLostSwipe();
        if (World.Service<Input>().WentDown(Key.Escape)) GoBack();
        FadeBench();
        WaitingWindow?.SetSynergyPos(CodeHelper.WorldToUIPosition(characterCamera, uiCamera, battleUI.synergyPos.Position));
    }
}
