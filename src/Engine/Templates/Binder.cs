/*
 * Turns the names in a template into links between its objects and components, and into event
 * bindings. AddNode, AddReference and AddEvent only collect work; Bind must run after them, so
 * that a name can refer to an element further down. An owner is an index into template.Parts, and
 * a node is an index into template.Nodes. Problems go to the shared list as fatal and binding
 * continues, so one run can report several.
 */
using System.Reflection;

namespace Engine;

/// <summary>Performs the last step of reading a template: replaces names with references to objects and methods.</summary>
internal sealed class Binder(Template template, List<ContentProblem> problems)
{
    /// <summary>
    /// Holds each node's element at the node's own index in template.Nodes, so AddNode must be
    /// called in the order in which nodes are added.
    /// </summary>
    private readonly List<Element> elements = [];
    private readonly List<(int Owner, Member Member, Setting Setting)> references = [];
    private readonly List<(int Owner, Member Member, Setting Setting)> events = [];

    public void AddNode(Element element) => elements.Add(element);

    public void AddReference(int owner, Member member, Setting setting) => references.Add((owner, member, setting));

    public void AddEvent(int owner, Member member, Setting setting) => events.Add((owner, member, setting));

    public void Bind()
    {
        // References come first. If an attribute has already linked a single member, an element
        // that also matches it by name is reported as bound twice.
        foreach (var (owner, member, setting) in references) BindReference(owner, member, setting);
        for (var i = 0; i < elements.Count; i++)
        {
            if (template.Nodes[i].Parent < 0) continue;
            // A name may serve only as a target for references, so a missing member is no error.
            // Default names aren't bound.
            if (template.Nodes[i].IsNamed) BindName(i, template.Nodes[i].Name, mustExist: false);
            if (elements[i]["closes"] == "true") BindName(i, "closeBtns", mustExist: false);
            if (elements[i]["addTo"] is { } list) BindName(i, list, mustExist: true);
        }

        foreach (var (owner, member, setting) in events) BindEvent(owner, member, setting);
        // This must come last, or it would report members that are still to be linked.
        ReportMissing();
    }

    /// <summary>Returns the ancestors of an object, up to the root of the template that contains it.</summary>
    private IEnumerable<int> Around(int node, bool withItself)
    {
        // A sealed node ends the walk. If 2 is in 1, 1 is in 0 and 1 is sealed, node 2 without
        // itself gives only 1, and so does node 1 with itself. Node 1 without itself still gives
        // 0.
        if (withItself) yield return node;
        while (template.Nodes[node].Parent >= 0 && !(withItself && elements[node].IsSealed))
        {
            node = template.Nodes[node].Parent;
            yield return node;
            if (elements[node].IsSealed) break;
        }
    }

    /// <summary>
    /// A node's parts are contiguous, because the compiler adds them all before it reads the child
    /// objects.
    /// </summary>
    private IEnumerable<int> PartsOf(int node) =>
        Enumerable.Range(template.Nodes[node].FirstPart, template.Nodes[node].PartCount);

    /// <summary>Assigns an object to the member with this name in the nearest enclosing game component that has one.</summary>
    private void BindName(int node, string name, bool mustExist)
    {
        foreach (var around in Around(node, withItself: false))
        {
            foreach (var part in PartsOf(around))
            {
                var kind = template.Parts[part].Kind;
                if (kind.FindMember(name) is not { TakesNames: true } member) continue;
                // A list takes several elements, a single member only one. Either way the first
                // match ends the search, so outer components aren't tried.
                if (member.ItemType == null && IsLinked(part, member)) Report(node, $"{kind.Type.Name}.{name} is bound twice.");
                else Link(part, member, node, elements[node].File, elements[node].Line);
                return;
            }
        }

        if (mustExist) Report(node, $"No class around this element has a list '{name}'.");
    }

    private void BindReference(int owner, Member member, Setting setting)
    {
        var home = template.Parts[owner].Node;
        // Search from the inside out: below the owner's object, below each ancestor up to a sealed
        // one, and finally, through -1, in the whole template.
        var scopes = Around(home, withItself: true).Append(-1).ToArray();
        foreach (var name in setting.Text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var node = name == "." ? home : scopes.Select(scope => Find(scope, name)).FirstOrDefault(found => found >= 0, -1);
            if (node >= 0) Link(owner, member, node, setting.File, setting.Line);
            else problems.Add(new(setting.File, setting.Line, $"{member.WrittenName}=\"{name}\": there is no element of that name.", true));
        }
    }

    /// <summary>Returns the index of the first descendant with this name or path, or -1.</summary>
    private int Find(int scope, string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        for (var i = scope + 1; i < template.Nodes.Count; i++)
        {
            // Each node is followed by its whole subtree, so the first node whose parent lies
            // before the scope ends the search. For the scope -1 this never happens.
            if (template.Nodes[i].Parent < scope) break;
            if (template.Nodes[i].Name != name) continue;
            // The rest of the path may match at any depth. If it isn't found, the next match is
            // tried: with "row" at 1 and 2 and "icon" at 3 inside 2, "row/icon" fails below 1 and
            // returns 3.
            var found = slash < 0 ? i : Find(i, path[(slash + 1)..]);
            if (found >= 0) return found;
        }

        return -1;
    }

    private void Link(int owner, Member member, int node, string file, int line)
    {
        var type = member.ItemType ?? member.Type;
        if (type == typeof(SceneObject))
        {
            template.Links.Add(new(owner, member, node, -1));
            return;
        }

        // Start at the end, because needed components precede those that need them. A member of a
        // general type thus gets the component added last, not the RectNode in front.
        foreach (var part in PartsOf(node).Reverse())
        {
            if (!template.Parts[part].Kind.Type.IsAssignableTo(type)) continue;
            template.Links.Add(new(owner, member, node, part));
            return;
        }

        problems.Add(new(file, line, $"'{template.Nodes[node].Name}' is a <{elements[node].Name}>; "
            + $"{template.Parts[owner].Kind.Type.Name}.{member.Name} expects a {type.Name}.", true));
        // Add a placeholder link, so that the member isn't also reported as missing. The link is never used, because no objects are created
        // from a broken template.
        template.Links.Add(new(owner, member, node, -1));
    }

    private void BindEvent(int owner, Member member, Setting setting)
    {
        var argument = ArgumentOf(member);
        var dot = setting.Text.IndexOf('.');
        foreach (var node in Around(template.Parts[owner].Node, withItself: true))
        {
            foreach (var part in PartsOf(node))
            {
                var kind = template.Parts[part].Kind;
                // Text before a dot must equal the class name. The first method found is final: if
                // it doesn't fit, that is reported and no outer class is tried.
                if (dot > 0 && kind.Type.Name != setting.Text[..dot] || kind.FindMethod(setting.Text[(dot + 1)..]) is not { } method) continue;
                if (DelegateFor(method, argument, member) is { } handler) template.Events.Add(new(owner, member, part, method, handler));
                else problems.Add(new(setting.File, setting.Line, $"{kind.Type.Name}.{method.Name} does not fit {member.WrittenName}; "
                    + $"expected a method without result{(argument == null ? " and parameter" : $" that takes {argument.Name}")}.", true));
                return;
            }
        }

        problems.Add(new(
            setting.File, setting.Line, $"{member.WrittenName}=\"{setting.Text}\": no class around this element has that method.", true));
    }

    /// <summary>
    /// Returns the type of the value that the event passes on, or null if there is none: int for
    /// Action&lt;int&gt;, null for Action.
    /// </summary>
    private static Type? ArgumentOf(Member member) =>
        member.Type.IsAssignableTo(typeof(Delegate)) ? member.Type.GetMethod("Invoke")!.GetParameters().FirstOrDefault()?.ParameterType
        : member.Type.IsGenericType ? member.Type.GenericTypeArguments[0]
        : null;

    /// <summary>
    /// Returns null if the method doesn't fit. Parameter types must be equal, not just compatible.
    /// Only an event that isn't a plain delegate also accepts a method without a parameter when it
    /// has an argument.
    /// </summary>
    private static Type? DelegateFor(MethodInfo method, Type? argument, Member member)
    {
        if (method.ReturnType != typeof(void)) return null;
        var parameter = method.GetParameters().FirstOrDefault()?.ParameterType;
        if (member.Type.IsAssignableTo(typeof(Delegate))) return parameter == argument ? member.Type : null;
        if (parameter == null) return typeof(Action);
        return parameter == argument ? typeof(Action<>).MakeGenericType(parameter) : null;
    }

    private bool IsLinked(int part, Member member) => template.Links.Exists(link => link.Owner == part && link.Member == member);

    private void ReportMissing()
    {
        for (var i = 0; i < template.Parts.Count; i++)
        {
            foreach (var member in template.Parts[i].Kind.Members)
                if (member.IsRequired && !IsLinked(i, member))
                    Report(template.Parts[i].Node, $"{template.Parts[i].Kind.Type.Name}.{member.Name} has no element: "
                        + $"one named '{member.Name}' of kind {member.Type.Name} is missing.");
        }
    }

    private void Report(int node, string text) => problems.Add(new(elements[node].File, elements[node].Line, text, IsFatal: true));
}
