/*
 * Runs a small game world that paints into a bitmap in memory, so that a single effect can be
 * shown, advanced and captured. The constructor wires the world's renderer to the surface through
 * SkiaGraphics and builds the scene objects once. After that, the order is Show, Run, TakePicture.
 * Show picks the parent for the effect and remembers in a field whether it flies, and Run uses
 * that field to move the effect between world steps.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Battle.Projectiles;
using Karvex.Global;
using SkiaSharp;

namespace Karvex.Tools.Content.Effects;

/// <summary>Draws visual effects into an image, without a window: on a board with a hero, or on an empty screen for effects of menus.</summary>
internal sealed class EffectStage
{
    /// <summary>The width and height of the picture, in pixels.</summary>
    public const int Side = 360;

    /// <summary>The width and height of the visible area of a screen, in the units of the game's menus.</summary>
    private const float ScreenUnits = 1000;

    /// <summary>
    /// Seconds per step. The world's FixedStep and the loop in Run share this value, so that the
    /// requested seconds match the time that the world advances.
    /// </summary>
    private const float Step = 1 / 60f;

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Side, Side));
    private readonly SceneObject board;
    private readonly SceneObject chest;
    private readonly SceneObject screen;
    private SceneObject? flying;

    public EffectStage()
    {
        Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error) Console.Error.WriteLine(text);
        };
        World = new(new WorldOptions { FixedStep = Step, Seed = 7 });
        World.Service<Screen>().Resize(Side, Side);
        GameTemplates.Register(World.Service<Templates>());
        World.Service<Renderer>().Painter = new(new SkiaGraphics(surface, Side));
        World.Service<Renderer>().Background = Color.Parse("#2B2148");
        var camera = new SceneObject("camera") { LocalPosition = new(0, 0.5f, 0) }.AddComponent<Camera>(it => it.OrthographicSize = 1.6f);
        // MakeBoard loads sprites through World, so it has to come after World is assigned.
        board = MakeBoard();
        chest = new("chest") { LocalPosition = new(0, 0.6f, 0) };
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<Canvas>(it => it.Camera = camera);
        // The scale is 360 / 1000 = 0.36, so 1000 menu units span the whole picture.
        screen = new SceneObject("screen", canvas) { LocalScale = new(Side / ScreenUnits) };
    }

    public World World { get; }

    public SceneObject Show(string key)
    {
        var template = World.Service<Templates>().Load(key) ?? throw new Atlases.ContentException($"{key} cannot be shown");
        var isOfScreens = key.Contains("_UI_", StringComparison.Ordinal);
        board.IsActive = !isOfScreens;
        var shown = template.Create(isOfScreens ? screen : chest, World);
        flying = shown.GetComponent<Projectile>() is ProjectileStraight or ProjectileChainLightening ? shown : null;
        // Run moves the effect by 1.2 units per second, so it starts 1.2 units left of the chest
        // and reaches it after one second. Aim comes later and replaces this position for bolts.
        if (flying != null) (shown.LocalPosition, shown.LocalRotation) = (new(-1.2f, 0, 0), 90);
        Aim(shown);
        shown.GetComponent<VisualEffect>()?.Play();
        return shown;
    }

    public void Run(float seconds)
    {
        // A partial step counts as a whole one: 0.04 seconds take three steps. Zero or less takes
        // none.
        for (var time = 0f; time < seconds; time += Step)
        {
            // The effect may have been destroyed during an earlier step, so its existence is
            // checked each time.
            if (flying.Exists()) flying.LocalPosition += new Vector3(Step * 1.2f, 0, 0);
            World.Step(0);
        }
    }

    /// <summary>
    /// The snapshot keeps its content when the surface is painted again. The caller disposes of it.
    /// </summary>
    public SKImage TakePicture() => surface.Snapshot();

    /// <summary>Adds a target if the effect is a lightning bolt, because a bolt is drawn between two points.</summary>
    private void Aim(SceneObject shown)
    {
        if (shown.GetComponentInChildren<LighteningScript>() is not { } flash) return;
        shown.LocalPosition = new(-1.3f, -0.4f, 0);
        // The target is a child of the effect, so this offset counts from the start of the bolt.
        var target = new SceneObject("target", shown) { LocalPosition = new(2.2f, 0.8f, 0) };
        flash.TargetPlayer = target.AddComponent<BattlePlayer>(it => it.effectPointFollower = target.AddComponent<PointFollower>());
    }

    private SceneObject MakeBoard()
    {
        var made = new SceneObject("board");
        var content = World.Service<ContentSystem>();
        for (var x = -2; x <= 2; x++)
            for (var y = -1; y <= 2; y++)
            {
                var cell = new SceneObject("cell", made) { LocalPosition = new(x, y, 0) };
                var sprite = content.FindSprite("UI_Battle", (x + y) % 2 == 0 ? "battle_ui_cell_light_Forest" : "battle_ui_cell_dark_Forest")!;
                // Makes the sprite 0.97 units wide whatever its resolution, which leaves a narrow
                // gap between cells. A sprite of 128 pixels at 100 pixels per unit is 1.28 units
                // wide and gets a scale of about 0.758.
                cell.LocalScale = new(sprite.PixelsPerUnit / sprite.Width * 0.97f);
                cell.AddComponent<SpriteRenderer>(it => it.Sprite = sprite);
            }

        var hero = ResourceLoader.LoadCharacterSkeletonWithAsset("hero_03_front", isRight: true)!;
        // Hero and cells are children of the board, so Show hides them together for effects of
        // screens.
        hero.SetParent(made);
        hero.GetComponent<SkeletonRenderer>()!.SortingLayer = SortingLayer.Character;
        hero.GetComponent<SkeletonPlayer>()!.AnimationName = "idle";
        return made;
    }
}
