using System.Globalization;
using Karvex.Bench;

// dotnet run -c Release --project bench [NAME...]: all benchmarks, or those whose class name contains a NAME.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Karvex.Desktop.NativeFiles.Register();
var found = typeof(IBenchmark).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark)))
    .Where(type => args.Length == 0 || args.Any(name => type.Name.Contains(name, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(type => type.Name)
    .ToList();
if (found.Count == 0)
{
    Console.Error.WriteLine($"No benchmark is called {string.Join(" or ", args)}.");
    return 1;
}

foreach (var type in found)
{
    Console.WriteLine(type.Name);
    ((IBenchmark)Activator.CreateInstance(type)!).Run(line => Console.WriteLine($"  {line}"));
}

return 0;
