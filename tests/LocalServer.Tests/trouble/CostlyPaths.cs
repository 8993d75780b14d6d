using System.Reflection;
using System.Reflection.Emit;
using Karvex.LocalServer.Paths;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Finds the requests that can cost a player currencies or items. It follows the calls in the server's compiled code from each handler to the one
/// method that all payments use. Payments for battles are left out, because their price depends on the mode and not on the path.
/// </summary>
internal static class CostlyPaths
{
    private static readonly MethodInfo take = typeof(Goods).GetMethod("Take", BindingFlags.Static | BindingFlags.NonPublic)!;

    private static readonly Dictionary<short, OpCode> steps =
        typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static step => step.Value);

    public static List<string> All()
    {
        var routes = Families.All();
        return [.. routes.Paths.Where(path => HandlersIn(routes.Find(path)!.Handle).Any(static handler => LeadsToTill(handler, [])))];
    }

    /// <summary>Returns the handlers inside a route's delegate. Routes wrap their handlers, some of them twice.</summary>
    private static IEnumerable<MethodBase> HandlersIn(Delegate wrapper) =>
        wrapper.Target?.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).Select(field => field.GetValue(wrapper.Target)).OfType<Delegate>()
            .SelectMany(static inner => HandlersIn(inner).Prepend(inner.Method)) ?? [];

    private static bool LeadsToTill(MethodBase method, HashSet<MethodBase> seen) =>
        method == take || (method.Module == take.Module && method.DeclaringType != typeof(BattleEntries) && seen.Add(method)
            && CallsOf(method).Any(called => LeadsToTill(called, seen)));

    /// <summary>Returns the methods that a method calls or passes on as delegates.</summary>
    private static IEnumerable<MethodBase> CallsOf(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < code.Length;)
        {
            var step = steps[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += step.Size;
            if (step.OperandType == OperandType.InlineMethod)
                yield return method.Module.ResolveMethod(BitConverter.ToInt32(code, at), method.DeclaringType?.GetGenericArguments(),
                    method.IsGenericMethod ? method.GetGenericArguments() : null)!;
            at += step.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
