using System.Diagnostics;
using System.Globalization;
using Karvex.Bench;

// Usage: dotnet run -c Release --project bench [--trial] [NAME...]
// Runs all benchmarks, or only those with these class names. If there are none, a NAME can also be part of a class name. With --trial, only
// checks that they still work.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Karvex.Desktop.NativeFiles.Register();
var isTrial = args.Contains("--trial");
var names = args.Where(word => word != "--trial").ToList();
var all = typeof(IBenchmark).Assembly.GetTypes()
    .Where(static type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark)))
    .OrderBy(static type => type.Name).ToList();
var found = all.FindAll(type => names.Contains(type.Name));
if (found.Count == 0)
    found = all.FindAll(type => names.Count == 0 || names.Exists(name => type.Name.Contains(name, StringComparison.OrdinalIgnoreCase)));
if (found.Count == 0)
{
    Console.Error.WriteLine($"No benchmark is called {string.Join(" or ", names)}.");
    return 1;
}

if (found.Count == 1)
{
    Console.WriteLine(found[0].Name);
    ((IBenchmark)Activator.CreateInstance(found[0])!).Run(line => Console.WriteLine($"  {line}"), isTrial);
    return 0;
}

// Run each benchmark in its own process, because a previous benchmark would have warmed up the code and could have unloaded native
// libraries.
return found.Max(type =>
{
    using var one = Process.Start(Environment.ProcessPath!, isTrial ? [type.Name, "--trial"] : [type.Name]);
    one.WaitForExit();
    return Math.Abs(one.ExitCode);
});
