/*
 * Turns a tree of elements into the flat node and part lists of a template. AddNode handles one
 * object and calls itself through AddChild, so each parent is stored before its descendants.
 * Attributes are removed from an element as they are read, and ReadSettings treats the rest as
 * component members; an element can therefore be compiled only once. Plain values are stored at
 * once, while references and events wait in the binder until all nodes exist.
 */
using System.Numerics;
using Engine.UI;

namespace Engine;

/// <summary>
/// Performs the second step of reading a template, between the <see cref="Expander"/> and the <see cref="Binder"/>: reads objects,
/// components and plain values.
/// </summary>
internal sealed class Compiler(Templates templates, Template template, List<ContentProblem> problems)
{
    private readonly Binder binder = new(template, problems);

    /// <summary>Compiles a file. A scene can have several top-level objects, but a template has exactly one.</summary>
    public void Compile(Element root)
    {
        // The scene element itself creates no object. Its children all become top-level objects
        // with the parent -1.
        if (root.Name != "Scene") AddNode(root, -1, null);
        else if (template.Key.EndsWith(ContentKeys.Template, StringComparison.Ordinal))
            Report(root, "A template has one object at its top; a <Scene> belongs into a scene file.", true);
        else foreach (var child in root.Children) AddChild(child, -1);
        // Binding runs even after problems, so that wrong names are reported in the same pass.
        binder.Bind();
    }

    private void AddNode(Element element, int parent, ComponentKind? kind)
    {
        var index = template.Nodes.Count;
        // The classes must be known before the node is read, because a single widget among them
        // gives the object a placement instead of a position.
        var classes = Classes(element, kind);
        var hasRect = element.Name == "Node" || classes.Exists(one => one.MakesNode);
        template.Nodes.Add(ReadNode(element, parent, hasRect) with { FirstPart = template.Parts.Count });
        binder.AddNode(element);
        if (hasRect) template.Parts.Add(new(ComponentKind.Of(typeof(RectNode)), index));
        var inner = new List<Element>();
        // The range for the attributes starts after the RectNode and ends before the nested
        // components. It includes components that were added because a class needs them.
        var first = template.Parts.Count;
        foreach (var one in classes) AddPart(one, index);
        ReadSettings(element, first, template.Parts.Count);
        foreach (var child in element.Children)
        {
            // Nested components are added now and child objects later, so that the parts of this
            // node stay contiguous. The count below would otherwise include parts of the children.
            if (templates.Kinds.Find(child.Name) is { MakesNode: false } attached) AddAttached(attached, child, index);
            else inner.Add(child);
        }

        template.Nodes[index].PartCount = template.Parts.Count - template.Nodes[index].FirstPart;
        foreach (var child in inner) AddChild(child, index);
    }

    private void AddChild(Element child, int parent)
    {
        // Directly in a scene, a component that isn't a widget also gets an object of its own
        // here. Inside an object it is attached instead.
        var kind = templates.Kinds.Find(child.Name);
        if (kind != null || child.Name is "Node" or "Object") AddNode(child, parent, kind);
        else Report(child, $"There is no element <{child.Name}>{Spelling.Like(child.Name, templates.Kinds.Names)}.", true);
    }

    private void AddAttached(ComponentKind kind, Element element, int node)
    {
        AddPart(kind, node);
        // The range covers only the last part, so these attributes can't set members of components
        // that were added because this one needs them.
        ReadSettings(element, template.Parts.Count - 1, template.Parts.Count);
    }

    /// <summary>Adds a component. The other components that it needs are added before it.</summary>
    private void AddPart(ComponentKind kind, int node)
    {
        // If A needs B and B needs C, the order is C, B, A. A needed component is skipped if the
        // object already has one of that type or a derived type.
        foreach (var needed in kind.Needs)
            if (!template.Parts.Exists(part => part.Node == node && part.Kind.Type.IsAssignableTo(needed.Type))) AddPart(needed, node);
        template.Parts.Add(new(kind, node));
    }

    /// <summary>
    /// Returns the component classes of an element: the class with the element's name, and those in its "class" attribute.
    /// </summary>
    private List<ComponentKind> Classes(Element element, ComponentKind? kind)
    {
        var found = new List<ComponentKind>();
        kind ??= templates.Kinds.Find(element.Name);
        if (kind != null) found.Add(kind);
        else if (element.Name is not ("Node" or "Object"))
            Report(element, $"There is no element <{element.Name}>{Spelling.Like(element.Name, templates.Kinds.Names)}.", true);
        // The class of the element name stays first, so classes from the attribute take precedence
        // when ReadSettings searches from the end.
        if (!element.Settings.Remove("class", out var classes)) return found;
        foreach (var name in classes.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (templates.Kinds.Find(name) is { } added) found.Add(added);
            else Report(classes, $"There is no component class '{name}'{Spelling.Like(name, templates.Kinds.Names)}.", true);
        }

        return found;
    }

    private NodePlan ReadNode(Element element, int parent, bool hasRect)
    {
        var plan = new NodePlan(element, parent)
        {
            IsNamed = element["name"] != null,
            Name = element.Take("name") ?? (parent < 0 ? template.Name : element.Name),
            Tag = element.Take("tag") ?? "",
            IsActive = Read(element, "active", true),
            Layer = element.Take("layer") is { } layer ? Layers.ByName(layer) : null,
            Rotation = Read(element, "rotation", 0f),
            Scale = Read(element, "scale", Vector3.One),
        };
        // A missing attribute gives null, which isn't less than 0, so only an unknown name is
        // reported.
        if (plan.Layer < 0) Report(element, "There is no such layer.");
        // The attributes of the other form stay in the settings, so "position" on an object with a
        // placement is looked up as a component member.
        return hasRect
            ? plan with { Placement = ReadPlacement(element, parent) }
            : plan with { Position = Read(element, "position", Vector3.Zero) };
    }

    private Placement ReadPlacement(Element element, int parent)
    {
        var size = Read(element, "size", Vector2.Zero);
        // A width or height overrides its half of the size: a size of 100 by 50 with the width 80
        // gives 80 by 50.
        size = new(Read(element, "width", size.X), Read(element, "height", size.Y));
        var at = element.Take("at") ?? (parent < 0 && size == default ? "fill" : "center");
        var placement = Placement.Read(at, Read(element, "offset", Vector2.Zero), size, Read(element, "inset", default(Borders)),
            Read<Vector2?>(element, "pivot", null));
        if (placement == null) Report(element, $"at=\"{at}\" is no place; expected {Placement.Words}.");
        return placement ?? default;
    }

    private T Read<T>(Element element, string key, T otherwise)
    {
        // The setting is removed even if its text is wrong. The default then applies, and the
        // problem isn't fatal.
        if (!element.Settings.Remove(key, out var setting)) return otherwise;
        if (templates.Values.TryRead(typeof(T), setting.Text, out var value, out var expected)) return (T)value!;
        Report(setting, $"{key}=\"{setting.Text}\" is wrong; expected {expected}.");
        return otherwise;
    }

    /// <summary>
    /// Assigns each attribute to the last component that has a member with this name. The form "Class.member" selects the component
    /// explicitly.
    /// </summary>
    private void ReadSettings(Element element, int first, int end)
    {
        foreach (var (key, setting) in element.Settings)
        {
            // The binder reads "closes" and "addTo" from the element later.
            if (key is "closes" or "addTo" or "if") continue;
            var (owner, member) = FindMember(key, first, end);
            if (member == null)
            {
                var known = template.Parts[first..end].SelectMany(part => part.Kind.Members).Select(m => m.WrittenName);
                Report(setting, $"<{element.Name}> has no member '{key}'{Spelling.Like(key, known)}.", true);
            }
            else if (member.IsEvent) binder.AddEvent(owner, member, setting);
            else if (member.IsReference) binder.AddReference(owner, member, setting);
            else ReadValue(owner, member, setting);
        }
    }

    private (int Owner, Member? Member) FindMember(string key, int first, int end)
    {
        var dot = key.IndexOf('.');
        // With parts 4 and 5 in the range, 5 is tried first. A class name before the dot must
        // match exactly; a base class doesn't count.
        for (var i = end - 1; i >= first; i--)
        {
            if (dot > 0 && template.Parts[i].Kind.Type.Name != key[..dot]) continue;
            if (template.Parts[i].Kind.FindMember(key[(dot + 1)..]) is { } member) return (i, member);
        }

        return (-1, null);
    }

    private void ReadValue(int owner, Member member, Setting setting)
    {
        var values = template.Parts[owner].Values;
        if (member.Type == typeof(string) && setting.Text.StartsWith('@'))
        {
            var text = setting.Text[1..];
            if (text.StartsWith('@')) values.Add((member, text));
            else values.Add((member, new TextKey(text)));
            // A missing text is reported but its key is kept. Without a lookup function, there is
            // no check.
            if (!text.StartsWith('@') && templates.FindText != null && templates.FindText(text) == null)
                Report(setting, $"There is no text '{text}'.");
            return;
        }

        if (member.ItemType is { } itemType) ReadList(owner, member, itemType, setting);
        else if (templates.Values.TryRead(member.Type, setting.Text, out var value, out var expected)) values.Add((member, value));
        else Report(setting, $"{member.WrittenName}=\"{setting.Text}\" is wrong; expected {expected}.");
    }

    private void ReadList(int owner, Member member, Type itemType, Setting setting)
    {
        var items = new List<object?>();
        foreach (var part in setting.Text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // A wrong item is left out and the others are kept. An empty text gives an empty list,
            // not an unset member.
            if (templates.Values.TryRead(itemType, part, out var value, out var expected)) items.Add(value);
            else Report(setting, $"'{part}' in {member.WrittenName} is wrong; expected {expected}.");
        }

        template.Parts[owner].Values.Add((member, items.ToArray()));
    }

    private void Report(Element element, string text, bool isFatal = false) => problems.Add(new(element.File, element.Line, text, isFatal));

    private void Report(Setting setting, string text, bool isFatal = false) => problems.Add(new(setting.File, setting.Line, text, isFatal));
}
