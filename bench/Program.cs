using System.Globalization;
using Karvex.Bench;

// dotnet run -c Release --project bench [--trial] [NAME...]: all benchmarks, or those whose class name contains a NAME;
// --trial only shows that they still run.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Karvex.Desktop.NativeFiles.Register();
var isTrial = args.Contains("--trial");
var names = args.Where(word => word != "--trial").ToList();
var found = typeof(IBenchmark).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark)))
    .Where(type => names.Count == 0 || names.Exists(name => type.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(type => type.Name)
    .ToList();
if (found.Count == 0)
{
    Console.Error.WriteLine($"No benchmark is called {string.Join(" or ", names)}.");
    return 1;
}

foreach (var type in found)
{
    Console.WriteLine(type.Name);
    ((IBenchmark)Activator.CreateInstance(type)!).Run(line => Console.WriteLine($"  {line}"), isTrial);
}

return 0;
