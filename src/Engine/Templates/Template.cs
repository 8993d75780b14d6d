using System.Numerics;
using System.Reflection;
using Engine.UI;

namespace Engine;

/// <summary>A parsed and checked template, from which the same tree of objects can be created any number of times.</summary>
public sealed class Template
{
    internal Template(string key) => Key = key;

    public string Key { get; }

    /// <summary>
    /// The file name without folder and extension. The top-level object gets this name unless the template specifies another one.
    /// </summary>
    public string Name => Path.GetFileNameWithoutExtension(Key);

    /// <summary>The objects of the tree. Each parent comes before its children.</summary>
    internal List<NodePlan> Nodes { get; } = [];

    internal List<PartPlan> Parts { get; } = [];
    internal List<LinkPlan> Links { get; } = [];
    internal List<EventPlan> Events { get; } = [];

    /// <summary>Creates the objects of this template, in the active scene if there is no parent. Returns the top-level object.</summary>
    /// <param name="place">Called with the top-level object before any callback runs, for example to move it.</param>
    public SceneObject Create(SceneObject? parent, World world, Action<SceneObject>? place = null)
    {
        var nodes = Assemble(parent, world);
        place?.Invoke(nodes[0]);
        CreateComponents(nodes);
        return nodes[0];
    }

    /// <summary>Creates all top-level objects of a scene and their descendants.</summary>
    internal void CreateScene(World world) => CreateComponents(Assemble(null, world));

    /// <summary>Creates the objects and sets their members without running any callbacks.</summary>
    internal SceneObject[] Assemble(SceneObject? parent, World world)
    {
        var nodes = new SceneObject[Nodes.Count];
        var parts = new Component[Parts.Count];
        for (var i = 0; i < nodes.Length; i++)
        {
            var above = Nodes[i].Parent < 0 ? parent : nodes[Nodes[i].Parent];
            nodes[i] = Nodes[i].Create(above, world);
            AddParts(i, nodes[i], parts);
        }

        foreach (var link in Links) link.Fill(nodes, parts);
        foreach (var bound in Events) bound.Bind(parts);
        return nodes;
    }

    private void CreateComponents(SceneObject[] nodes)
    {
        for (var i = 0; i < nodes.Length; i++)
            if (Nodes[i].Parent < 0) nodes[i].CreateComponents();
    }

    private void AddParts(int index, SceneObject node, Component[] parts)
    {
        var plan = Nodes[index];
        for (var i = plan.FirstPart; i < plan.FirstPart + plan.PartCount; i++)
        {
            parts[i] = Parts[i].Kind.Create();
            node.Attach(parts[i]);
            if (parts[i] is RectNode rect && plan.Placement is { } placement) rect.Place(placement);
            Parts[i].Fill(parts[i]);
        }
    }
}

/// <summary>The key of a text. When an object is created, the key is replaced by the text in the current language.</summary>
internal sealed record TextKey(string Key);

internal sealed record NodePlan(Element Source, int Parent)
{
    public string Name { get; init; } = "";

    /// <summary>Whether the template specifies a name. If not, <see cref="Name"/> is a default name.</summary>
    public bool IsNamed { get; init; }

    public string Tag { get; init; } = "";
    public bool IsActive { get; init; } = true;

    /// <summary>The layer, or null to use the layer of the parent.</summary>
    public int? Layer { get; init; }

    public Vector3 Position { get; init; }
    public float Rotation { get; init; }
    public Vector3 Scale { get; init; } = Vector3.One;
    public Placement? Placement { get; init; }
    public int FirstPart { get; set; }
    public int PartCount { get; set; }

    public SceneObject Create(SceneObject? parent, World world)
    {
        var node = new SceneObject(Name, parent, world)
        {
            Tag = Tag,
            IsActive = IsActive,
            LocalPosition = Position,
            LocalRotation = Rotation,
            LocalScale = Scale,
        };
        node.Layer = Layer ?? parent?.Layer ?? Layers.Default;
        return node;
    }
}

internal sealed record PartPlan(ComponentKind Kind, int Node)
{
    /// <summary>The members to set and their values. For a list, the value is an array of its items.</summary>
    public List<(Member Member, object? Value)> Values { get; } = [];

    public void Fill(Component component)
    {
        foreach (var (member, value) in Values)
        {
            if (value is TextKey text)
            {
                member.Set(component, component.World.Service<Templates>().TextOf(text.Key));
                if (component is Label label) label.TextKey = text.Key;
            }
            else if (value is object[] items) foreach (var item in items) member.Add(component, item);
            else member.Set(component, value);
        }
    }
}

/// <summary>A member whose value is an object of the template, or a component of that object if <paramref name="Part"/> isn't -1.</summary>
internal sealed record LinkPlan(int Owner, Member Member, int Node, int Part)
{
    public void Fill(SceneObject[] nodes, Component[] parts)
    {
        object target = Part < 0 ? nodes[Node] : parts[Part];
        if (Member.ItemType != null) Member.Add(parts[Owner], target);
        else Member.Set(parts[Owner], target);
    }
}

internal sealed record EventPlan(int Owner, Member Member, int Target, MethodInfo Method, Type DelegateType)
{
    public void Bind(Component[] parts)
    {
        var handler = Method.CreateDelegate(DelegateType, parts[Target]);
        if (Member.Type.IsAssignableTo(typeof(Delegate))) Member.Set(parts[Owner], handler);
        else ((ITemplateEvent)Member.Get(parts[Owner])!).Bind(handler);
    }
}
