/*
 * Writes one source file for each class whose first base type is an EventRelay. Initialize selects
 * the classes by syntax, and Write collects the interface methods that the class leaves
 * unimplemented. WriteMethod then emits a body for each, which loops over the observers only if
 * their type has a method with the same signature. The emitted code relies on a member named
 * observers being in scope in the class.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Karvex.Tools.Relays;

/// <summary>Generates the methods of partial classes derived from EventRelay. Each calls the method with the same name on all observers.</summary>
/// <remarks>A method does nothing if the observers have no such method. Methods that the class implements itself aren't generated.</remarks>
[Generator]
public sealed class RelayGenerator : IIncrementalGenerator
{
    private const string Base = "EventRelay";

    /// <summary>
    /// Signatures are compared in this format too, so parameter types that differ only in a
    /// nullable annotation don't match.
    /// </summary>
    private static readonly SymbolDisplayFormat Full = SymbolDisplayFormat.FullyQualifiedFormat
        .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // This compares text, not symbols: the base must come first in the list and be written
        // without a namespace.
        var relays = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is ClassDeclarationSyntax { BaseList: { } bases } && bases.Types[0].ToString().StartsWith(Base),
            static (found, _) => Write((INamedTypeSymbol)found.SemanticModel.GetDeclaredSymbol(found.Node)!));
        context.RegisterSourceOutput(relays, static (output, file) => output.AddSource(file.Name + ".g.cs", file.Code));
    }

    private static (string Name, string Code) Write(INamedTypeSymbol relay)
    {
        var observer = relay.BaseType!.TypeArguments[0];
        // Matching by text lets an observer's method count even if it comes from another
        // interface. The return type isn't compared.
        var known = new HashSet<string>(MethodsOf(observer).Select(SignatureOf));
        var code = new StringBuilder($"#nullable enable\nnamespace {relay.ContainingNamespace};\n\npartial class {relay.Name}\n{{\n");
        // An inherited interface is reached both directly and through the interfaces that extend
        // it. Without Distinct, its methods would be written twice and the class wouldn't compile.
        foreach (var method in relay.AllInterfaces.SelectMany(MethodsOf).Distinct(SymbolEqualityComparer.Default).Cast<IMethodSymbol>())
            if (relay.FindImplementationForInterfaceMember(method) == null)
                WriteMethod(code, method, known.Contains(SignatureOf(method)));
        return (relay.Name, code.Append("}\n").ToString());
    }

    private static void WriteMethod(StringBuilder code, IMethodSymbol method, bool isKnown)
    {
        // The @ keeps parameter names that are C# keywords valid.
        var parameters = string.Join(", ", method.Parameters.Select(one => $"{one.Type.ToDisplayString(Full)} @{one.Name}"));
        var call = $"observer.{method.Name}({string.Join(", ", method.Parameters.Select(one => "@" + one.Name))});";
        var result = method.ReturnsVoid ? null : method.ReturnType.ToDisplayString(Full);
        code.Append($"    public {result ?? "void"} {method.Name}({parameters})\n    {{\n");
        // The default is returned if no observer answers. With several observers, each call
        // overwrites the answer, so the last one counts.
        if (result != null) code.Append($"        {result} answer = default!;\n");
        if (isKnown) code.Append($"        foreach (var observer in observers) {(result != null ? "answer = " : "")}{call}\n");
        if (result != null) code.Append("        return answer;\n");
        code.Append("    }\n\n");
    }

    /// <summary>Returns the methods of an interface and of all interfaces that it extends.</summary>
    private static IEnumerable<IMethodSymbol> MethodsOf(ITypeSymbol type) =>
        type.AllInterfaces.Prepend(type).SelectMany(one => one.GetMembers().OfType<IMethodSymbol>())
            .Where(method => method is { MethodKind: MethodKind.Ordinary, IsStatic: false });

    private static string SignatureOf(IMethodSymbol method) =>
        $"{method.Name}({string.Join(",", method.Parameters.Select(one => one.Type.ToDisplayString(Full)))})";
}
