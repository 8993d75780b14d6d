using System.Globalization;

namespace Engine;

/// <summary>Replaces includes, repetitions and styles in a template with the elements that they stand for.</summary>
internal sealed class Expander(Templates templates, List<ContentProblem> problems)
{
    private const string Include = "Include";
    private const int MostCopies = 1000;

    /// <summary>The maximum depth of includes and styles. A greater depth means that an include or style contains itself.</summary>
    private const int Deepest = 16;

    /// <summary>Expands a top-level template. Its parameters get their values from the attributes of the root element.</summary>
    public Element ExpandRoot(Element root)
    {
        FillOwnParameters(root);
        return Expand(root);
    }

    private Element Expand(Element element, int depth = 0)
    {
        if (element.Name == Include) return Included(element, depth);
        element = Styled(element);
        var children = element.Children.ToArray();
        element.Children.Clear();
        foreach (var child in children)
            foreach (var copy in Repeated(child)) element.Children.Add(Expand(copy, depth));
        return element;
    }

    private IEnumerable<Element> Repeated(Element element)
    {
        if (element.Take("repeat") is not { } text) return [element];
        if (!int.TryParse(text, out var count) || count is < 0 or > MostCopies)
        {
            problems.Add(new(element.File, element.Line, $"repeat=\"{text}\" is wrong; expected a whole number up to {MostCopies}."));
            return [element];
        }

        return Enumerable.Range(0, count).Select(i =>
        {
            var holder = new Element("", element.File, element.Line) { Children = { element.Copy() } };
            var index = new Setting(i.ToString(CultureInfo.InvariantCulture), element.File, element.Line);
            holder.FillParameters(new Dictionary<string, Setting> { [Element.Repeated] = index });
            return holder.Children[0];
        });
    }

    /// <summary>Returns the included template. Its root element gets the attributes and the children of the include element.</summary>
    private Element Included(Element include, int depth)
    {
        var source = include.Take("src") ?? "";
        if (depth < Deepest && templates.FindSource(Templates.KeyOf(source)) is { } found)
        {
            var root = found.Copy();
            foreach (var (key, setting) in include.Settings) root.Settings[key] = setting;
            FillOwnParameters(root);
            root.Children.AddRange(include.Children);
            root = Expand(root, depth + 1);
            root.IsSealed = true;
            return root;
        }

        problems.Add(new(include.File, include.Line, depth < Deepest
            ? $"There is no template '{source}' to include."
            : $"'{source}' includes itself.", IsFatal: true));
        return new("Object", include.File, include.Line);
    }

    private Element Styled(Element element)
    {
        var type = templates.Kinds.Find(element.Name)?.Type;
        if (FindStyle(element, element.Name, type) is not { } style) return element;
        var settings = new Dictionary<string, Setting>(style.Settings);
        foreach (var (key, setting) in element.Settings) settings[key] = setting;
        var styled = new Element(element.Name, element.File, element.Line) { Settings = settings, Children = style.Children };
        FillOwnParameters(styled);
        // Keep components such as sounds and tweens on the styled element. Only its other children are inserted into the style's content.
        var attached = element.Children.ToLookup(child => templates.Kinds.Find(child.Name) is { MakesNode: false });
        Placed(styled.Children, [.. attached[false]]);
        styled.Children.AddRange(attached[true]);
        return styled;
    }

    /// <summary>
    /// Replaces parameters such as "{title}" in the children with the element's attributes of the same name, and removes these attributes.
    /// </summary>
    private static void FillOwnParameters(Element element)
    {
        var settings = new Dictionary<string, Setting>(element.Settings);
        var parameters = settings.Keys.Where(element.UsesParameter).ToArray();
        foreach (var child in element.Children.ToArray())
            if (child.IsLeftOut(settings)) element.Children.Remove(child);
            else child.FillParameters(settings);
        foreach (var parameter in parameters) element.Settings.Remove(parameter);
    }

    /// <summary>Returns a copy of the style, merged with the styles on which it is based, or null if it doesn't exist.</summary>
    private Element? FindStyle(Element user, string elementName, Type? type, string key = "style", int depth = 0)
    {
        var name = user.Take(key);
        if (name == null && key != "style") return null;
        if (depth > Deepest)
        {
            problems.Add(new(user.File, user.Line, $"The style '{name}' is based on itself."));
            return null;
        }

        if (templates.Theme.FindStyle(name ?? "default", elementName, type)?.Copy() is not { } style)
        {
            if (name != null) problems.Add(new(user.File, user.Line, $"<{elementName}> has no style '{name}'."));
            return null;
        }

        if (FindStyle(style, elementName, type, "base", depth + 1) is not { } below) return style;
        foreach (var (setting, value) in style.Settings) below.Settings[setting] = value;
        return new(style.Name, style.File, style.Line)
        {
            Settings = below.Settings,
            Children = style.Children.Count == 0 ? below.Children : Placed(below.Children, style.Children),
        };
    }

    /// <summary>Inserts the inner elements in place of the "Content" element, or at the end if there is none.</summary>
    private static List<Element> Placed(List<Element> outer, List<Element> inner)
    {
        if (!Replace(outer, inner)) outer.AddRange(inner);
        return outer;
    }

    private static bool Replace(List<Element> elements, List<Element> inner)
    {
        var at = elements.FindIndex(element => element.Name == "Content");
        if (at < 0) return elements.Exists(element => Replace(element.Children, inner));
        elements.RemoveAt(at);
        elements.InsertRange(at, inner);
        return true;
    }
}
