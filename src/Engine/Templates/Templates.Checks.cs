using System.Numerics;
using Engine.UI;

namespace Engine;

public sealed partial class Templates
{
    /// <summary>The canvas sizes for which texts are checked, with the aspect ratios 16:9 and 4:3.</summary>
    private static readonly Vector2[] Sizes = [new(1920, 1080), new(1920, 1440)];

    /// <summary>Returns all errors in the theme, in all templates and in all scenes, with file and line.</summary>
    public List<ContentProblem> CheckAll()
    {
        var problems = LoadTheme(ThemeKey).ToList();
        foreach (var key in World.Service<ContentSystem>().Index.Keys.Order(StringComparer.Ordinal))
            if (key.EndsWith(ContentKeys.Template, StringComparison.Ordinal) || key.EndsWith(ContentKeys.Scene, StringComparison.Ordinal))
                problems.AddRange(Check(key));
        foreach (var (style, element) in Theme.Styles) CheckStyle(style, element ?? "Node", problems);
        return [.. problems.Distinct()];
    }

    /// <summary>Checks a style, even if no template uses it.</summary>
    private void CheckStyle(string style, string elementName, List<ContentProblem> problems)
    {
        var user = new Element(elementName, ThemeKey, 0) { Settings = { ["style"] = new(style, ThemeKey, 0) } };
        new Compiler(this, new Template(ThemeKey), problems).Compile(new Expander(this, problems).ExpandRoot(user));
    }

    /// <summary>
    /// Returns the texts of a template that don't fit into their labels. No callbacks of the template's objects are called.
    /// </summary>
    public IEnumerable<ContentProblem> CheckTexts(string key, string language)
    {
        if (Load(key) is not { } template) yield break;
        foreach (var size in Sizes)
        {
            var canvas = new SceneObject("text check", null, World);
            canvas.AddComponent<RectNode>().Size = size;
            var nodes = template.Assemble(canvas, World);
            canvas.Rebuild();
            for (var i = 0; i < nodes.Length; i++)
            {
                if (nodes[i].GetComponent<Label>() is not { Text.Length: > 0, Fits: false } label || label.Rect.Width <= 0) continue;
                // Report the line where the template sets the text, because the label itself may be defined in a style.
                var source = template.Nodes[i].Source;
                var written = source.Settings.GetValueOrDefault("text", new("", source.File, source.Line));
                yield return new(written.File, written.Line, $"'{Log.Escape(label.Text)}' ({language}) needs {label.PreferredWidth:0} x "
                    + $"{label.PreferredHeight:0}; '{nodes[i].Name}' has {label.Rect.Width:0} x {label.Rect.Height:0}.");
            }

            canvas.Destroy();
        }
    }
}
