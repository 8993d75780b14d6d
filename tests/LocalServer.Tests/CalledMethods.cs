/*
 * Reads compiled assemblies with Mono.Cecil and searches their instructions for chains of calls. A
 * user picks start methods with In and passes them to WaysTo, which expands each method through
 * CalledBy, while Find turns references into definitions of the loaded modules. Methods are
 * compared by identity, so the starts must come from the same instance. WaysTo does its work
 * during enumeration, which must end before Dispose.
 */
using System.Runtime.CompilerServices;
using Mono.Cecil;

namespace Karvex.LocalServer.Tests;

/// <summary>Finds out which methods call each other in the program's compiled assemblies. Calls through an interface aren't followed.</summary>
internal sealed class CalledMethods : IDisposable
{
    private readonly Dictionary<string, ModuleDefinition> modules;

    /// <summary>
    /// Pass one type per assembly, since a second one would repeat the key and throw. Reading also
    /// fails if an assembly has no debug symbols.
    /// </summary>
    public CalledMethods(params Type[] oneOfEachAssembly) => modules = oneOfEachAssembly
        .Select(static type => ModuleDefinition.ReadModule(type.Assembly.Location, new() { ReadSymbols = true }))
        .ToDictionary(static module => module.Assembly.Name.Name);

    public IEnumerable<MethodDefinition> In(string assembly) => modules[assembly].GetTypes().SelectMany(static type => type.Methods);

    /// <summary>Returns a path of calls for each target that the start methods can reach, from the target back to the start.</summary>
    public IEnumerable<string> WaysTo(Func<MethodDefinition, bool> isTarget, IEnumerable<MethodDefinition> starts)
    {
        // Maps each method to the one it was first reached from, and a start to null. It also
        // marks methods as visited, so recursion ends.
        var callers = starts.ToDictionary(static start => start, static _ => default(MethodDefinition));
        var open = new Queue<MethodDefinition>(callers.Keys);
        while (open.TryDequeue(out var method))
            foreach (var called in CalledBy(method))
                if (isTarget(called)) yield return string.Join(" < ", WayTo(method, callers).Prepend(NameOf(called)));
                else if (callers.TryAdd(called, method)) open.Enqueue(called);
    }

    public void Dispose()
    {
        foreach (var module in modules.Values) module.Dispose();
    }

    private static IEnumerable<string> WayTo(MethodDefinition? method, Dictionary<MethodDefinition, MethodDefinition?> callers)
    {
        for (; method != null; method = callers[method]) yield return NameOf(method);
    }

    private static string NameOf(MethodDefinition method) => $"{method.DeclaringType.Name}.{method.Name}";

    private IEnumerable<MethodDefinition> CalledBy(MethodDefinition method)
    {
        // Follow iterators and async methods into the classes into which they are compiled.
        foreach (var attribute in method.CustomAttributes)
            if (attribute.AttributeType.Name is nameof(IteratorStateMachineAttribute) or nameof(AsyncStateMachineAttribute))
                yield return ((TypeReference)attribute.ConstructorArguments[0].Value).Resolve().Methods.First(static one => one.Name == "MoveNext");
        if (!method.HasBody) yield break;
        // Any instruction that refers to a method counts, including one that creates a delegate,
        // so lambdas are followed too.
        foreach (var instruction in method.Body.Instructions)
            if (instruction.Operand is MethodReference called && Find(called) is { } found) yield return found;
    }

    private MethodDefinition? Find(MethodReference called)
    {
        // Type arguments are removed, because a constructed generic type has no definition of its
        // own to look up.
        var type = called.DeclaringType.GetElementType();
        var assembly = type.Scope is AssemblyNameReference other ? other.Name : type.Module.Assembly.Name.Name;
        // Methods outside the loaded assemblies give null, which keeps the search within the
        // program.
        return modules.GetValueOrDefault(assembly)?.GetType(type.FullName) is { } owner
            ? MetadataResolver.GetMethod(owner.Methods, called.GetElementMethod())
            : null;
    }
}
