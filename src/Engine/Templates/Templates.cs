using System.Numerics;
using Engine.UI;

namespace Engine;

/// <summary>
/// Creates windows, battle objects and scenes from XML files. If a template is missing or broken, methods return null. The errors of a
/// broken template are logged.
/// </summary>
public sealed partial class Templates
{
    /// <summary>The folder of templates whose names don't start with "Assets/".</summary>
    private const string HomeFolder = "Assets/Prefabs/UI/";

    private const string ThemeKey = HomeFolder + "Theme.xml";

    private readonly Dictionary<string, Template?> templates = [];
    private readonly Dictionary<string, Element?> sources = [];
    private ContentLibrary? library;
    private Theme theme = new();
    private bool isThemeRead;

    public Templates(World world)
    {
        World = world;
        library = world.Options.Library;
        Values.AddAssets(world);
        FindFile = key => world.Service<ContentSystem>().Index.TryFind(key, out var file) ? (file.Path, file.ReadText) : null;
        Values.Add<Skin>("the common start of sprites that end in _normal or _off, _on, _hover, _pressed and _disabled", ReadSkin);
        Values.Add<Template>("an existing template", text => Load(KeyOf(text)));
        Values.Add<Color>("#RRGGBB, #RRGGBBAA or a colour of the theme",
            text => theme.FindColor(text) ?? (Color.TryParse(text, out var color) ? color : null));
        Values.Add<Font>("a font of the theme or the key of a font",
            text => theme.FindFont(text) ?? world.Service<ContentSystem>().Load<Font>(text));
    }

    public World World { get; }

    /// <summary>The component classes that templates can use. The game must add its own assemblies here.</summary>
    public ComponentKinds Kinds { get; } = new();

    public ValueReader Values { get; } = new();

    /// <summary>Finds a text file in the content. Returns the path of the file and a function that reads it, or null.</summary>
    public Func<string, (string Path, Func<string> ReadText)?> FindFile { get; set; }

    /// <summary>Returns the text for a key in the current language, or null. In templates, "@Shop" means the key "Shop".</summary>
    public Func<string, string?>? FindText { get; set; }

    /// <summary>The theme of the game. The theme is read when it is first needed, and its errors are logged.</summary>
    public Theme Theme
    {
        get
        {
            if (isThemeRead) return theme;
            isThemeRead = true;
            if (library?.Theme is { } read) return theme = read;
            foreach (var problem in ReadTheme(ThemeKey)) Log.Error(problem.ToString());
            if (library != null) library.Theme = theme;
            return theme;
        }
    }

    /// <summary>
    /// Creates a template's objects below a parent or in the active scene. Returns null if the template is missing or broken.
    /// </summary>
    public SceneObject? Create(string key, SceneObject? parent = null) => Load(key)?.Create(parent, World);

    /// <summary>
    /// Creates the objects of a template at a position in the world. The position is set before any creation callback runs.
    /// </summary>
    public SceneObject? Create(string key, SceneObject? parent, Vector3 position, float rotation) =>
        Load(key)?.Create(parent, World, root => (root.Position, root.Rotation) = (position, rotation));

    /// <summary>Returns the function that builds the scene with this key, or null.</summary>
    public Action<Scene>? FindScene(string key) => Load(key) is { } scene ? _ => scene.CreateScene(World) : null;

    public Template? Load(string key)
    {
        if (templates.TryGetValue(key, out var known)) return known;
        if (FindFile(key) is not { } file) return null;
        if (library?.Templates.TryGetValue(file.Path, out known) == true) return templates[key] = known;
        var problems = new List<ContentProblem>();
        var template = Read(key, problems);
        foreach (var problem in problems) Log.Error(problem.ToString());
        if (problems.Exists(problem => problem.IsFatal)) return templates[key] = null;
        if (library != null) library.Templates[file.Path] = template;
        return templates[key] = template;
    }

    /// <summary>
    /// Loads another theme and returns its errors. An unusable theme is ignored, so that the game stays visible while a theme is being
    /// edited.
    /// </summary>
    public IEnumerable<ContentProblem> LoadTheme(string key)
    {
        library = null;
        isThemeRead = true;
        return ReadTheme(key);
    }

    /// <summary>Returns all errors in a template without creating its objects.</summary>
    public List<ContentProblem> Check(string key)
    {
        var problems = new List<ContentProblem>();
        Read(key, problems);
        return problems;
    }

    /// <summary>Discards the theme and all templates, so that they are read again when they are next needed.</summary>
    public void Forget()
    {
        library = null;
        isThemeRead = false;
        ForgetTemplates();
    }

    private List<ContentProblem> ReadTheme(string key)
    {
        var problems = new List<ContentProblem>();
        if (FindFile(key) is not { } file) return [];
        var read = Guard(file.Path, problems, () => Theme.Read(file.ReadText(), file.Path, Values, problems));
        if (read != null && (read.HasFont || !theme.HasFont)) theme = read;
        ForgetTemplates();
        return problems;
    }

    private void ForgetTemplates()
    {
        templates.Clear();
        sources.Clear();
    }

    /// <summary>Returns the content key of a template. For example, "Slot/UIAccountTitleSlot" becomes "Assets/Prefabs/UI/Slot/UIAccountTitleSlot.prefab".</summary>
    public static string KeyOf(string name) =>
        (name.StartsWith("Assets/", StringComparison.Ordinal) ? "" : HomeFolder) + name
        + (name.EndsWith(ContentKeys.Template, StringComparison.Ordinal) ? "" : ContentKeys.Template);

    /// <summary>Updates all label texts that come from templates. Must be called after the language has changed.</summary>
    public void Translate(SceneObject root)
    {
        foreach (var label in root.GetComponentsInChildren<Label>(includeHidden: true))
        {
            if (label.TextKey is not { } key) continue;
            label.Text = TextOf(key);
            label.TextKey = key;
        }
    }

    internal string TextOf(string key) => FindText?.Invoke(key) ?? key;

    internal Element? FindSource(string key, List<ContentProblem>? problems = null)
    {
        if (sources.TryGetValue(key, out var known)) return known;
        var found = FindFile(key) is { } file
            ? Guard(file.Path, problems ?? [], () => Element.Parse(file.ReadText(), file.Path))
            : null;
        return sources[key] = found;
    }

    private Template Read(string key, List<ContentProblem> problems)
    {
        var template = new Template(key);
        sources.Remove(key);
        if (FindSource(key, problems) is { } root)
            new Compiler(this, template, problems).Compile(new Expander(this, problems).ExpandRoot(root.Copy()));
        else if (problems.Count == 0) problems.Add(new(key, 0, "The template is missing.", IsFatal: true));
        return template;
    }

    private Skin? ReadSkin(string text) =>
        text.Split('/') is [var atlas, var name] ? World.Service<ContentSystem>().FindSkin(atlas, name) : null;

    private static T? Guard<T>(string path, List<ContentProblem> problems, Func<T> read) where T : class
    {
        try
        {
            return read();
        }
        catch (System.Xml.XmlException fault)
        {
            problems.Add(new(path, fault.LineNumber, fault.Message, IsFatal: true));
            return null;
        }
    }
}
