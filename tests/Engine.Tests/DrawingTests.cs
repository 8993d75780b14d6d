/*
 * Checks what the renderer draws, in which order, where and in which colour, without a graphics
 * device. The constructor gives the renderer a Painter over a Recorder, which notes the name,
 * colour, clip area and first corner of a draw call. Draw empties these lists, runs one frame and
 * returns the names. Camera and Picture build the scene; a picture's texture has the same name as
 * its object, so the names show which objects were drawn. The expected positions assume a screen
 * of 1920 x 1080 pixels.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests;

public class DrawingTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly Recorder screen = new();

    public DrawingTests() => world.Service<Renderer>().Painter = new Painter(screen);

    [Fact]
    public void Cameras_and_sorting_layers_take_precedence_over_the_object_tree_in_the_draw_order()
    {
        Camera(order: 1, Layers.UI);
        Camera(order: 0, Layers.Default, Layers.Character);
        // If this camera were drawn, the pictures in the default layer would appear twice.
        Camera(order: 2, Layers.Default).Enabled = false;
        Picture("button").Object.Layer = Layers.UI;
        Picture("spark").SortingLayer = SortingLayer.Projectile;
        // The two orders are 4,000,000,000 apart, more than an int can hold, so comparing them by
        // subtraction would sort them wrongly. The spark has a lower order than this picture but
        // is drawn later, since its sorting layer counts first.
        Picture("near").SortingOrder = 2_000_000_000;
        Picture("far").SortingOrder = -2_000_000_000;
        Picture("first");
        Picture("second");
        Picture("hidden").Object.IsActive = false;
        Picture("off").Enabled = false;
        Assert.Equal(["far", "first", "second", "near", "spark", "button"], Draw());

        // An index beyond the last sibling moves the object to the end, so "first" is now drawn
        // after "second".
        world.Scenes.FindObject("first")!.SiblingIndex = 99;
        world.Scenes.FindObject("far")!.Destroy();
        Assert.Equal(["second", "first", "near", "spark", "button"], Draw());
    }

    [Fact]
    public void All_parts_of_a_split_sprite_are_drawn_around_the_same_pivot()
    {
        Camera(0);
        // A pivot of -1 lies one width to the left of the picture, so this part starts one width
        // to the right of the shared position.
        var (left, right) = (Picture("left"), Picture("right").Sprite! with { Pivot = new(-1, 0.5f) });
        left.Sprite = left.Sprite! with { Rest = right };
        // With its own object gone, the right part can only be drawn as the Rest of the left one.
        world.Scenes.FindObject("right")!.Destroy();
        Assert.Equal(["left", "right"], Draw());
        Assert.True(screen.Corners[0].X < screen.Corners[1].X);
    }

    [Fact]
    public void A_minimised_window_draws_nothing()
    {
        Camera(0);
        Picture("hero");
        world.Service<Renderer>().IsHidden = true;
        Assert.Empty(Draw());
        world.Service<Renderer>().IsHidden = false;
        Assert.Equal(["hero"], Draw());
    }

    [Fact]
    public void A_frame_can_be_drawn_again_to_include_pictures_that_were_still_loading()
    {
        Camera(0);
        Picture("late");
        // The recorder now acts like a device whose textures are still loading: it skips draw
        // calls and reports the frame as incomplete.
        screen.FirstSight = FirstSight.FadesIn;
        Assert.Empty(Draw());
        world.Service<Renderer>().Complete();
        // Read directly, because Draw would clear the list and run another frame. Complete has to
        // change FirstSight for its own drawing, as the recorder would skip it otherwise, and then
        // restore it.
        Assert.Equal(["late"], screen.Names);
        Assert.Equal(FirstSight.FadesIn, screen.FirstSight);
        // The frame is complete by now, so this call must not draw the picture a second time.
        world.Service<Renderer>().Complete();
        Assert.Single(screen.Names);
    }

    [Fact]
    public void A_texture_remembers_which_rows_changed_since_the_last_upload()
    {
        var letters = new Texture("letters", 8, 8, () => new byte[256]);
        letters.MarkChanged(4, 6);
        letters.MarkChanged(1, 3);
        // The marks are merged into one range that spans both of them. ForgetPixels empties it, so
        // the next mark stands alone.
        Assert.Equal((1, 6), letters.ChangedRows);
        letters.ForgetPixels();
        letters.MarkChanged(5, 7);
        Assert.Equal((5, 7), letters.ChangedRows);
    }

    [Fact]
    public void A_disabled_camera_still_converts_between_screen_and_world_coordinates()
    {
        var camera = Camera(0);
        (camera.Object.Position, camera.OrthographicSize, camera.Enabled) = (new(2, 1, -10), 5, false);
        // The camera shows 5 units above and below its centre, so a unit is 1080 / 10 = 108
        // pixels. The point 5 units higher lands at 540 + 540 = 1080, with y pointing up. The z
        // value is passed through, not measured from the camera.
        Assert.Equal(new Vector3(960, 540, 7), camera.WorldToScreen(new(2, 1, 7)));
        Assert.Equal(new Vector3(960, 1080, 0), camera.WorldToScreen(new(2, 6, 0)));
        Assert.Equal(new Vector3(0.5f, 1, 3), camera.WorldToViewport(new(2, 6, 3)));
        var there = camera.ViewportToWorld(new(0.5f, 1, 3));
        Assert.True(Vector3.Distance(new(2, 6, 3), there) < 1e-4f);
    }

    [Fact]
    public void Lights_tint_only_sprites_that_are_marked_as_lit()
    {
        Camera(0);
        Picture("rock").IsLit = true;
        Picture("hero");
        Draw();
        // Without a light, a lit sprite keeps its own colour instead of turning black.
        Assert.Equal([Color.White.Packed, Color.White.Packed], screen.Colors);
        var red = new SceneObject("evening").AddComponent<Light>(light => light.Color = new(1, 0, 0));
        Draw();
        Assert.Equal([new Color(1, 0, 0).Packed, Color.White.Packed], screen.Colors);
        new SceneObject("lamp").AddComponent<Light>(light => light.Color = new(1, 1, 0, 0.5f));
        Draw();
        // Lights are added up, weighted by their fourth number, and capped at 1: red is 1 + 0.5,
        // cut to 1, and green is 0.5.
        Assert.Equal(new Color(1, 0.5f, 0).Packed, screen.Colors[0]);
        red.Object.IsActive = false;
        Draw();
        Assert.Equal(new Color(0.5f, 0.5f, 0).Packed, screen.Colors[0]);
    }

    [Fact]
    public void Masked_sprites_are_drawn_only_inside_masks()
    {
        Camera(0);
        Picture("figure").IsMasked = true;
        Picture("frame");
        // A masked sprite isn't drawn at all while there is no mask.
        Assert.Equal(["frame"], Draw());
        var mask = new SceneObject("mask") { LocalScale = new(2, 1, 0), Position = new(1, 0, 0) };
        mask.AddComponent<SpriteMask>();
        Assert.Equal(["figure", "frame"], Draw());
        // The mask is 2 x 1 units around x = 1. At 108 pixels per unit it is 216 x 108 pixels,
        // from 960 + 108 - 108 = 960 and 540 - 54 = 486. The unmasked sprite has no clip area.
        Assert.Equal([new ClipArea(960, 486, 216, 108), null], screen.Clips);
    }

    [Fact]
    public void A_canvas_without_a_camera_is_drawn_among_the_objects_in_the_world()
    {
        Camera(0);
        var sign = new SceneObject("sign") { Position = new(2, 0, 0), LocalScale = new(0.01f, 0.01f, 1) };
        sign.AddComponent<UI.Canvas>(canvas => canvas.SortingLayer = SortingLayer.Character);
        new SceneObject("words", sign).AddComponent<Image>().Rect.Size = new(100, 50);
        Picture("behind");
        Picture("before").SortingLayer = SortingLayer.Projectile;
        Assert.Equal(["behind", "blank", "before"], Draw());
        // The scale turns 100 x 50 into 1 x 0.5 units around x = 2, so the upper left corner is at
        // (1.5, 0.25).
        Assert.Equal(new Vector2(960 + 1.5f * 108, 540 + 0.25f * 108), screen.Corners[1]);
    }

    /// <summary>
    /// Without layers the camera sees all of them. The layers must differ, as adding the same bit
    /// twice would select the next layer instead.
    /// </summary>
    private Camera Camera(int order, params int[] layers) => new SceneObject("camera").AddComponent<Camera>(camera =>
        (camera.Order, camera.LayerMask) = (order, layers.Length == 0 ? ~0 : layers.Sum(layer => 1 << layer)));

    private static SpriteRenderer Picture(string name) => new SceneObject(name).AddComponent<SpriteRenderer>(renderer =>
        renderer.Sprite = new(name, new(name, 1, 1, () => [0, 0, 0, 0]), 0, 0, 1, 1));

    private List<string> Draw()
    {
        screen.Names.Clear();
        screen.Colors.Clear();
        screen.Clips.Clear();
        screen.Corners.Clear();
        world.Step(0);
        // Returns a copy, so a later frame doesn't change a result that a test still holds.
        return [.. screen.Names];
    }

    private sealed class Recorder : IGraphics
    {
        public List<string> Names { get; } = [];
        public List<uint> Colors { get; } = [];
        public List<ClipArea?> Clips { get; } = [];
        public List<Vector2> Corners { get; } = [];

        public FirstSight FirstSight { get; set; }
        public bool IsIncomplete { get; private set; }

        /// <summary>
        /// Clearing starts a new frame, so the mark of the last one is dropped.
        /// </summary>
        public void Clear(Color color) => IsIncomplete = false;

        /// <summary>
        /// Adds one entry per call, not per quad, and looks at the first vertex only.
        /// </summary>
        public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads)
        {
            IsIncomplete = FirstSight == FirstSight.FadesIn;
            if (IsIncomplete) return;
            Names.Add(texture.Name);
            Colors.Add(vertices[0].Color);
            Clips.Add(clip);
            Corners.Add(vertices[0].Position);
        }
    }
}
