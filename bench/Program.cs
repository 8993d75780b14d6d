using System.Diagnostics;
using System.Globalization;
using Karvex.Bench;

// dotnet run -c Release --project bench [--trial] [NAME...]: all benchmarks, or those whose class name contains a NAME;
// --trial only shows that they still run.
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

// Each in a process of its own: none is warmed by the one before, and no closed window takes native parts along.
return found.Max(type =>
{
    using var one = Process.Start(Environment.ProcessPath!, isTrial ? [type.Name, "--trial"] : [type.Name]);
    one.WaitForExit();
    return Math.Abs(one.ExitCode);
});
