/*
 * Builds the playing field during startup, after the windows exist and selectedSceneData is set.
 * InitField runs first and prepares view, lights, board, input, spawns, camera and chat; InitSound
 * and InitRound follow as later startup steps. InitBoard stores scaleRate, which the path grid,
 * the factories and the spawn layout share.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Sets up the board, the paths, the camera, the sound and the input of a battle.</summary>
public sealed partial class BattleMain
{
    private List<BattleSpawn> battleSpawns = [];
    private List<BattleObstacle> battleObstacles = [];
    private VisualEffect? dragSlotEffect;

    /// <summary>The scale of everything on the board. Calculated only once, because the canvas size is briefly wrong after a resize.</summary>
    private float scaleRate;

    private void InitField()
    {
        // The order matters: InitBoard reads the scale from the fitted view, and InitSpawns
        // multiplies the layout by it. If InitSpawns ran first, scaleRate would still be 0 and the
        // layout would shrink to nothing.
        FitView();
        InitLights();
        InitBoard();
        InitInput();
        State.ClearHavingResult();
        State.RemoveAllOpenedContentsOpen();
        InitSpawns();
        InitCamera();
        ListenToChat();
    }

    private void InitRound()
    {
        InitRoundLimit();
        ResetTimeScale();
        UpdateBattleWaitingWindowGroundSlotPos();
        CreateMapSkillDummyCharacter(TeamType.Blue);
        CreateMapSkillDummyCharacter(TeamType.Red);
        Hud?.ApplyUserSpeedUp();
    }

    private void InitLights()
    {
        // Hidden lights are included, because the loop must also switch on lights that are off. In
        // modes without IsUseLight, all lights go on.
        foreach (var light in World.Scenes.FindComponents<BattleLight>(includeHidden: true))
            light.Object.IsActive = !SceneType.IsUseLight() || light.worldDifficulty == Difficulty;
    }

    private void InitBoard()
    {
        scaleRate = battleUI.GetScaleRate();
        ProjectileFactory.Instance.SetScaleRate(scaleRate);
        VisualEffectFactory.Instance.SetScaleRate(scaleRate);
        pathGrid.Width = GameFixedConfig.ASTAR_NODE_WIDTH;
        pathGrid.Depth = GameFixedConfig.ASTAR_NODE_HEIGHT;
        // Size and center are multiplied in place, so this may run only once per grid. With a
        // scale of 0.5, a node size of 1 becomes 0.5, and a second run would make it 0.25.
        pathGrid.NodeSize *= scaleRate;
        pathGrid.Center *= scaleRate;
        // Scan after all values are set, so that the grid uses the scaled ones.
        pathGrid.Scan();

        Board.Init();
        Board.CreateDamageFloaterPool(battleUI.battleUIParent, characterCamera, characterCamera);
        Board.ProjectileParent = projectileParent;
        Board.OnClearStage = OnClearStage;
        Board.OnFailStage = OnFailStage;
        Board.OnStandstill = OnStandstill;
        Board.onChangeAttackDamageLog = () => Hud?.RefreshDamage();
        battleUI.mapAllGrid.IsActive = Device.ShowBattleGrid;
    }

    private void InitInput()
    {
        inputControl.targetCamera = characterCamera;
        inputControl.onMouseDragStart = OnMouseDragStart;
        inputControl.OnRealMouseDrag = OnMouseDrag;
        inputControl.onInputDragUp = OnInputDragUp;
        inputControl.onSingleInputUp = OnSingleInputUp;
    }

    private void InitSpawns()
    {
        var layout = BattleSpawn.CreateLayout(selectedSceneData, Object);
        // Without a layout, both lists stay empty rather than null.
        if (layout == null) return;
        layout.LocalScale *= scaleRate;
        battleSpawns = layout.GetComponentsInChildren<BattleSpawn>(includeHidden: true);
        battleObstacles = layout.GetComponentsInChildren<BattleObstacle>(includeHidden: true);
    }

    private void InitCamera()
    {
        // Point 0 is the closed end of the tween; the open end is the position that
        // AimAtWaitingRoom calculates.
        characterCameraTween.JumpTo(0);
        characterCameraTween.Opened = IntroCameraTween;
        characterCameraTween.Closed = ExitCameraTween;
        // The effect is created once and kept hidden. It can be null, so users of the field must
        // check it.
        dragSlotEffect = VisualEffectFactory.Instance.CreateEffect(dragSlotEffectName, Object, isPlay: true, isUIEffect: true);
        if (dragSlotEffect != null) dragSlotEffect.Object.IsActive = false;
    }

    private void InitSound()
    {
        // Music and effects get separate sources, so the looping music keeps its own.
        uiAudioBGMSource = Object.AddComponent<AudioSource>();
        uiAudioEffectSource = Object.AddComponent<AudioSource>();
        soundPlayer.PlayBGM(uiAudioBGMSource, selectedSceneData.BGMName, loop: true);
    }
}
