/*
 * Feeds XML templates, themes and scenes from memory to the template service and checks the
 * objects or error messages that come out. A test first stores its text in the files dictionary,
 * then calls LoadTheme, Create, Check or Scenes.Load with the same key. The nested widgets and
 * components serve as elements of the markup and record what they receive, so that the tests can
 * read it back. xUnit builds a new instance for each test, so the world and the files start fresh.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests.Templates;

public class TemplateTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, Seed = 1 });
    private readonly Dictionary<string, string> files = [];
    /// <summary>
    /// The type needs its namespace here, because inside Engine.Tests.Templates the plain name
    /// Templates means the namespace.
    /// </summary>
    private readonly Engine.Templates templates;

    public TemplateTests()
    {
        templates = world.Service<Engine.Templates>();
        // The dictionary is searched at each lookup, so tests can add or replace files after
        // construction. An unknown key gives null, which ends in the error "There is no template"
        // for an Include.
        templates.FindFile = key => files.TryGetValue(key, out var text) ? (key, () => text) : null;
        templates.FindText = key => key == "Shop" ? "Laden" : null;
        foreach (var type in new[] { typeof(Shop), typeof(Cell), typeof(Press), typeof(Words), typeof(Sound), typeof(Starter) })
            templates.Kinds.Add(type);
    }

    [Fact]
    public void Fields_and_event_handlers_of_a_template_are_set_before_the_OnCreate_callback()
    {
        files["Shop.prefab"] = """
            <Shop at="fill" speed="1.5" mode="Fast" levels="3, 5">
              <Press name="buyBtn" at="bottom right" offset="-40 -30" size="420x96" onClick="OnClick_Buy"><Sound clip="Coins"/></Press>
              <Press name="closeBtn" closes="true"/>
              <Node><Words name="title" text="@Shop"/></Node>
              <Cell name="cells" repeat="2"><Words name="title" text="{i}"/></Cell>
            </Shop>
            """;
        var canvas = Canvas();
        var shop = templates.Create("Shop.prefab", canvas)!.GetComponent<Shop>()!;

        Assert.Equal("Shop", shop.Object.Name);
        Assert.Equal("Laden", shop.TitleAtCreation);
        Assert.Equal((1.5f, Mode.Fast), (shop.speed, shop.mode));
        Assert.Equal([3, 5], shop.levels);
        Assert.Equal(["0", "1"], shop.cells.Select(cell => cell.title.Text));
        // No field is called closeBtn, yet the button with closes="true" must land in the list
        // closeBtns.
        Assert.Equal("closeBtn", Assert.Single(shop.closeBtns).Object.Name);
        Assert.Equal("Coins", shop.buyBtn.GetComponent<Sound>()!.Clip);
        shop.buyBtn.OnClick.Invoke();
        Assert.Equal(1, shop.Bought);

        var corners = new Vector3[4];
        shop.buyBtn.Rect.GetWorldCorners(corners);
        // The canvas is centred on the origin, so its bottom right corner is (960, -540). The
        // offset "-40 -30" moves the button 40 to the left and 30 up, as the second number counts
        // downwards.
        Assert.Equal(new Vector3(960 - 40, -540 + 30, 0), corners[3]);
    }

    [Fact]
    public void A_template_style_sets_attributes_and_adds_child_elements()
    {
        // The style big takes over the elements of popup but replaces its size 10x10 by 300x200.
        // The attributes then fill the placeholders {size} and {title}.
        files["theme.xml"] = """
            <Theme>
              <Color name="ink" value="#102030"/>
              <Style name="text" for="Words" color="ink"/>
              <Style name="popup" title="Nothing" size="10x10">
                <Node name="panel" size="{size}"><Words name="heading" style="text" text="{title}"/><Node name="inner"><Content/></Node></Node>
              </Style>
              <Style name="big" base="popup" size="300x200"/>
            </Theme>
            """;
        files["A.prefab"] = """<Node style="big" title="Hello"><Sound/><Words name="own"/></Node>""";
        files["B.prefab"] = """<Node><Include src="Assets/A" name="first" title="Again"/></Node>""";
        files["Assets/A.prefab"] = files["A.prefab"];
        Assert.Empty(templates.LoadTheme("theme.xml"));

        var made = templates.Create("A.prefab", Canvas())!;
        Assert.Equal(new Vector2(300, 200), made.Find("panel")!.Rect!.Size);
        Assert.Equal("Hello", made.Find("heading")!.GetComponent<Words>()!.Text);
        Assert.Equal(Color.Parse("#102030"), made.Find("heading")!.GetComponent<Words>()!.Color);
        // Child objects of the styled element go where Content stands, here into inner, whereas
        // Sound is a component and stays on the root.
        Assert.NotNull(made.Find("panel")!.Find("inner")!.Find("own"));
        Assert.NotNull(made.GetComponent<Sound>());
        Assert.Equal("Again", templates.Create("B.prefab", Canvas())!.Find("first")!.Find("panel")!.Find("heading")!.GetComponent<Words>()!.Text);
    }

    [Theory]
    [InlineData("<Shp/>", 1, "There is no element <Shp>; did you mean Shop")]
    [InlineData("<Shop>\n <Press name='buyBtn' onClick='OnClick_Sell'/><Words name='title'/>\n</Shop>", 2,
        "onClick=\"OnClick_Sell\": no class around this element has that method.")]
    [InlineData("<Shop>\n <Words name='buyBtn'/><Words name='title'/></Shop>", 2, "'buyBtn' is a <Words>; Shop.buyBtn expects a Press.")]
    [InlineData("<Shop>\n <Press name='buyBtn'/></Shop>", 1, "Shop.title has no element: one named 'title' of kind Words is missing.")]
    [InlineData("<Node>\n <Words\n colour='#FFFFFF'/></Node>", 3, "<Words> has no member 'colour'; did you mean color")]
    [InlineData("<Node><Words color='blue'/></Node>", 1, "color=\"blue\" is wrong; expected #RRGGBB, #RRGGBBAA or a colour of the theme.")]
    [InlineData("<Node>\n\n<Words text='@Shpo'/></Node>", 3, "There is no text 'Shpo'.")]
    [InlineData("<Node><Words style='huge'/></Node>", 1, "<Words> has no style 'huge'.")]
    [InlineData("<Node><Words style='loop'/></Node>", 1, "The style 'loop' is based on itself.", "theme.xml")]
    [InlineData("<Node>\n<Words repeat='-1'/></Node>", 2, "repeat=\"-1\" is wrong; expected a whole number up to 1000.")]
    [InlineData("<Scene/>", 1, "A template has one object at its top; a <Scene> belongs into a scene file.")]
    [InlineData("<Node at='under'/>", 1, "at=\"under\" is no place; expected left, right, top, bottom, center, wide, tall or fill.")]
    [InlineData("<Node><Include src='Slot/None'/></Node>", 1, "There is no template 'Slot/None' to include.")]
    [InlineData("<Node>\n<Include src='Assets/Part' tint='blue'/></Node>", 2, "color=\"#blue\" is wrong")]
    [InlineData("<Node>\n<Words></Node>", 2, "The 'Words' start tag on line 2 position 2 does not match the end tag of 'Node'. Line 2, position 10.")]
    public void An_error_in_a_template_is_reported_in_one_line_with_its_position(
        string text, int line, string expected, string file = "Broken.prefab")
    {
        files["theme.xml"] = "<Theme><Style name='loop' base='loop'/></Theme>";
        templates.LoadTheme("theme.xml");
        // With tint='blue' the colour becomes "#blue", so the message shows the value after the
        // substitution.
        files["Assets/Part.prefab"] = "<Node>\n\n<Words color='#{tint}'/></Node>";
        files["Broken.prefab"] = text;
        // Single also proves that one mistake causes no follow-up errors.
        Assert.StartsWith($"{file}:{line}: {expected}", Assert.Single(templates.Check("Broken.prefab")).ToString());
    }

    [Fact]
    public void The_previous_theme_stays_active_if_a_new_one_is_malformed()
    {
        files["theme.xml"] = "<Theme><Color name='ink' value='#102030'/></Theme>";
        templates.LoadTheme("theme.xml");
        files["theme.xml"] = "<Theme>\n<Color></Theme>";
        Assert.Equal(2, Assert.Single(templates.LoadTheme("theme.xml")).Line);
        Assert.Equal(Color.Parse("#102030"), templates.Theme.FindColor("ink"));
    }

    [Fact]
    public void A_cloned_template_refers_to_its_own_child_objects()
    {
        files["Shop.prefab"] = "<Shop><Press name='buyBtn' onClick='OnClick_Buy'/><Words name='title'/></Shop>";
        var shop = templates.Create("Shop.prefab", Canvas())!.GetComponent<Shop>()!;
        shop.title.Text = "changed";
        // This handler is added in code. If the clone took it over, the click on the copy would
        // add 100 to the first shop's Bought; instead just the handler from the markup runs, bound
        // to the copy.
        shop.buyBtn.OnClick.Add(() => shop.Bought += 100);
        var copy = shop.Object.Clone(shop.Object.Parent).GetComponent<Shop>()!;
        copy.buyBtn.OnClick.Invoke();
        Assert.Equal((0, 1, "changed"), (shop.Bought, copy.Bought, copy.title.Text));
        Assert.Same(copy.Object, copy.title.Object.Parent);
    }

    [Fact]
    public void A_drop_down_list_keeps_its_selection_when_it_is_cloned()
    {
        files["Sort.prefab"] = "<DropDown texts='Level, Grade, Power' index='1'/>";
        var sort = templates.Create("Sort.prefab", Canvas())!.GetComponent<DropDown>()!;
        Assert.Equal("Grade", sort.Chosen!.Text);
        // Index 3 exists only in the new list of four, so a clone that fell back to the three
        // texts of the template couldn't choose "D".
        sort.Options = [new("A"), new("B"), new("C"), new("D")];
        sort.Index = 3;
        Assert.Equal("D", sort.Object.Clone(sort.Object.Parent).GetComponent<DropDown>()!.Chosen!.Text);
    }

    [Fact]
    public void The_scroll_bar_in_a_list_template_is_not_mistaken_for_a_row()
    {
        files["List.prefab"] = "<RecyclingList size='300x500' Scroll.thumb='thumb'><Node name='track' at='right tall' width='14'><Image name='thumb'/></Node></RecyclingList>";
        var list = templates.Create("List.prefab", Canvas())!;
        // The template has no element called rows, so the content must be an object that the list
        // makes itself, not the track.
        Assert.Equal("rows", list.GetComponent<Scroll>()!.Content!.Object.Name);
        Assert.Equal(new Vector2(14, 500), list.Find("track")!.Rect!.Size);
    }

    [Fact]
    public void All_top_level_objects_of_a_scene_file_exist_before_the_first_OnCreate_callback()
    {
        // The first Shop refers to "second", which comes later in the file, so the reference can
        // be resolved only once the later object exists.
        files["Lobby.scene"] = """
            <Scene>
              <Shop other="second"><Press name="buyBtn"/><Words name="title"/></Shop>
              <Object name="camera"><Camera orthographicSize="3"/></Object>
              <Shop name="second"><Press name="buyBtn"/><Words name="title"/></Shop>
            </Scene>
            """;
        world.Scenes.Load("Lobby.scene");
        world.Step(0);
        Assert.Equal("second", world.Scenes.FindComponent<Shop>()!.other.Object.Name);
        Assert.Equal(3, world.Scenes.FindComponent<Camera>()!.OrthographicSize);
    }

    [Fact]
    public void An_empty_scene_file_can_be_loaded()
    {
        files["Empty.scene"] = "<Scene/>";
        var load = world.Scenes.Load("Empty.scene");
        world.Step(0);
        Assert.True(load.Succeeded);
        Assert.Empty(world.Scenes.Active.Roots);
    }

    [Fact]
    public void An_object_has_its_final_position_and_rotation_in_its_OnCreate_callback()
    {
        files["mark.prefab"] = "<Object><Starter/></Object>";
        var parent = new SceneObject("parent") { Position = new(10, 0, 0) };
        var made = world.Service<Engine.Templates>().Create("mark.prefab", parent, new(3, 4, 0), 90)!;
        // The position is in world space: as a local position under the parent at x = 10, it would
        // give x = 13.
        Assert.Equal((new(3, 4, 0), 90), made.GetComponent<Starter>()!.Place);
    }

    private static SceneObject Canvas()
    {
        var canvas = new SceneObject("canvas");
        canvas.AddComponent<RectNode>().Size = new(1920, 1080);
        return canvas;
    }

    public enum Mode { Slow, Fast }

    public sealed class Shop : Widget
    {
        public Press buyBtn = null!;
        public Words title = null!;
        public List<Press> closeBtns = [];
        public List<Cell> cells = [];
        public float speed;
        public Mode mode;
        public int[] levels = [];

        /// <summary>
        /// Templates may omit this field: shops without it are created above, whereas a missing
        /// title is an error.
        /// </summary>
        [SetByCode]
        public Shop other = null!;

        public string TitleAtCreation { get; private set; } = "";

        public int Bought;

        protected internal override void OnCreate() => TitleAtCreation = title.Text;

        /// <summary>
        /// Bound by its name in onClick="OnClick_Buy", so renaming it breaks the markup although no
        /// C# code here calls it.
        /// </summary>
        private void OnClick_Buy() => Bought++;
    }

    public sealed class Cell : Widget
    {
        public Words title = null!;
    }

    public sealed class Press : Widget
    {
        public ClickEvent OnClick { get; } = new();
    }

    public sealed class Words : Widget
    {
        public string Text { get; set; } = "";
        public Color Color { get; set; }
    }

    public sealed class Starter : Component
    {
        public (System.Numerics.Vector3, float) Place { get; private set; }

        protected internal override void OnCreate() => Place = (Object.Position, Object.Rotation);
    }

    public sealed class Sound : Component
    {
        public string Clip { get; set; } = "";
    }
}
