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
/// The controller of a battle scene. <see cref="BattleData"/> contains the rules of a run, and <see cref="BattleMapManager"/> contains the
/// rules of a fight.
/// </summary>
public sealed partial class BattleMain : GameMain, IUIBattleEventHandlerObserver, IServerBattleResponseObserver, IStep
{
    public Camera uiCamera = null!;
    public Camera battleUICamera = null!;
    public Camera overUICamera = null!;

    /// <summary>The camera that renders the board and its units.</summary>
    public Camera characterCamera = null!;

    /// <summary>Moves the camera between the battle (closed) and the preparation screen (open).</summary>
    public OpenCloseTween characterCameraTween = null!;

    public PathGrid pathGrid = null!;
    public SceneObject characterParent = null!;
    public SceneObject projectileParent = null!;
    public string victoryBGMName = "";
    public string loseBGMName = "";

    /// <summary>The effect on the cell below a dragged unit or item.</summary>
    public string dragSlotEffectName = "";

    /// <summary>The stage level in analytics events. Nothing else uses it.</summary>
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
        if (!phase.IsSceneReady) return;
        FollowWindow();
        roundLimitTimer.Update();
        Board.Update();
        if (windowController.IsOpenedWindow()) inputControl.Disable();
        else inputControl.Update();
        EndLostSwipe();
        if (World.Service<Input>().WentDown(Key.Escape)) GoBack();
        FadeBench();
        LightToggleButton();
        WaitingWindow?.SetSynergyPos(CodeHelper.WorldToUIPosition(characterCamera, uiCamera, battleUI.synergyPos.Position));
    }
}
