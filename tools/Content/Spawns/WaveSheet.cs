/*
 * Draws every wave of one battle scene into a single contact sheet, so that spawn layouts can be
 * checked by eye. Draw looks up the scene, the constructor builds a world with its board and spawn
 * layout, and DrawAll takes a picture of each wave and places it in a grid. All pictures share one
 * world and one surface, so waves are shown strictly one after the other, and each is hidden
 * before the next.
 */
using Engine;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Effects;
using Karvex.Tools.Content.Figures;
using Karvex.Tools.Content.Tables;
using Karvex.UI;
using SkiaSharp;

namespace Karvex.Tools.Content.Spawns;

/// <summary>Draws the board of a battle scene once for each of its waves.</summary>
internal sealed class WaveSheet
{
    private const int Width = 960, Height = 540, Columns = 4;
    private const float Scale = 0.5f;

    /// <summary>The scale of figures in the unit template.</summary>
    private const float FigureScale = 0.54f;

    /// <summary>
    /// Read once and shared by all sheets. ToDictionary throws on a duplicate Id.
    /// </summary>
    private static readonly Dictionary<string, Dictionary<string, string>> Characters = Sheet.Read("Character").ToDictionary(row => row["Id"]);

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height));
    private readonly World world = new(new WorldOptions { FixedStep = 0.05f, Seed = 1 });
    private readonly SceneObject layout;

    /// <summary>
    /// The order matters: the cameras are looked up by name in the loaded scene, so loading comes
    /// before SetCamera.
    /// </summary>
    private WaveSheet(Dictionary<string, string> scene)
    {
        world.Service<Screen>().Resize(Width, Height);
        world.Service<Renderer>().Painter = new(new SkiaGraphics(surface, Height));
        GameTemplates.Connect(world);
        world.Scenes.Load(scene["SceneName"] + ContentKeys.Scene);
        for (var i = 0; i < 3; i++) world.Step(0);
        var board = ResourceLoader.Instantiate("Assets/Prefabs/UI/BattleUI.prefab")!.GetComponent<BattleUI>()!;
        board.SetCamera(CameraOf("uiCamera"), CameraOf("battleUICamera"), CameraOf("overUICamera"));
        board.SetBG(scene["BgName"], scene["BgNameSub"]);
        foreach (var light in world.Scenes.FindComponents<BattleLight>()) light.Object.IsActive = light.worldDifficulty == WorldDifficulty.Normal;
        // SpawnFile writes each wave with active="false", so the new layout shows no enemies until
        // TakePicture turns a wave on.
        layout = ResourceLoader.Instantiate($"Assets/Prefabs/Battle/{scene["SpawnName"]}.prefab")!;
    }

    /// <summary>
    /// An unknown scene name ends with a ContentException before any world is created.
    /// </summary>
    public static void Draw(string sceneName)
    {
        var scene = Sheet.Read("BattleScene").Find(row => row["SceneName"] == sceneName)
            ?? throw new ContentException($"BattleScene has no {sceneName}");
        new WaveSheet(scene).DrawAll();
    }

    private Camera CameraOf(string name) => world.Scenes.FindObject(name)!.GetComponent<Camera>()!;

    private void DrawAll()
    {
        // Waves are inactive at this point, so the search has to include hidden objects.
        var waves = layout.GetComponentsInChildren<BattleSpawn>(includeHidden: true);
        // Rounds up, so a partly filled last row gets space: 5 waves give (5 + 3) / 4 = 2 rows.
        var rows = (waves.Count + Columns - 1) / Columns;
        using var sheet = SKSurface.Create(new SKImageInfo((int)(Columns * Width * Scale), (int)(rows * Height * Scale)));
        using var font = new SKFont(Lettering.Base, 15);
        using var ink = new SKPaint { IsAntialias = true };
        for (var i = 0; i < waves.Count; i++)
        {
            using var picture = TakePicture(waves[i]);
            // Both divisions by Columns are on integers, before scaling. Wave 5 lands in column 1
            // of row 1, at x = 480 and y = 270.
            var (x, y) = (i % Columns * Width * Scale, i / Columns * Height * Scale);
            sheet.Canvas.DrawImage(picture, SKRect.Create(x, y, Width * Scale, Height * Scale),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), ink);
            sheet.Canvas.DrawText(Title(waves[i]), x + 6, y + 18, SKTextAlign.Left, font, ink);
        }

        FigureCommand.Save(sheet, "waves");
    }

    /// <summary>
    /// Numbers that are zero are left out, and equal enemy levels are named once: 5, 5 and 6 become
    /// "level 5 6". DrawAll calls this after the wave is hidden again, hence the search with hidden
    /// objects.
    /// </summary>
    private static string Title(BattleSpawn wave) =>
        $"round {wave.round}{(wave.is10Round ? " of 10" : "")} {string.Join(' ', new[] { wave.difficulty, wave.floor, wave.alchemistNodeId, wave.trialStageId }.Where(number => number > 0))}"
        + $" level {string.Join(' ', wave.Object.GetComponentsInChildren<BattleSpawnPlayer>(includeHidden: true).Select(enemy => enemy.level).Distinct())}";

    /// <summary>
    /// The wave must be active before the search for enemies, which leaves out hidden ones. It is
    /// hidden again after the last step, while the surface still holds the pixels for the snapshot.
    /// </summary>
    private SKImage TakePicture(BattleSpawn wave)
    {
        wave.Object.IsActive = true;
        foreach (var enemy in wave.Object.GetComponentsInChildren<BattleSpawnPlayer>()) AddFigure(enemy);
        for (var i = 0; i < 12; i++) world.Step(0);
        wave.Object.IsActive = false;
        return surface.Snapshot();
    }

    private static void AddFigure(BattleSpawnPlayer enemy)
    {
        var row = Characters[$"{enemy.characterId}"];
        var figure = ResourceLoader.LoadCharacterSkeletonWithAsset(row["SpineName"] + "_side", isRight: false)!;
        figure.SetParent(enemy.Object, keepWorld: false);
        // A large enemy with SpineSize 1 gets 0.54 * 1.25 = 0.675. The invariant culture keeps the
        // decimal point of the table valid on every machine.
        figure.LocalScale *= FigureScale * float.Parse(row["SpineSize"], System.Globalization.CultureInfo.InvariantCulture)
            * (enemy.isSpineSizeUp ? 1.25f : 1);
        var player = figure.GetComponent<SkeletonPlayer>()!;
        (player.Skin, player.AnimationName) = ("red", "idle");
        var renderer = figure.GetComponent<SkeletonRenderer>()!;
        (renderer.SortingLayer, renderer.SortingOrder) = (SortingLayer.Character, CodeHelper.GetBattleSpineSortOrder(enemy.Object));
    }
}
