/*
 * Maps column names to delegates that parse a cell and store it in a property of a record. The map
 * is built by reflection when a record class is first used, and CSVParser.Read then asks Find once
 * per column and calls the delegate for each line. Delegates signal bad cells by throwing, which
 * the reader catches and reports, so the property keeps the value it had.
 */
using System.Globalization;
using System.Reflection;

namespace Karvex.Misc;

/// <summary>Finds the property for each table column. The properties of a record class are looked up only once.</summary>
internal static class RowColumns<T> where T : class
{
    private static readonly Dictionary<string, Action<T, string?>> Setters = FindSetters();

    /// <summary>
    /// Names must match in exact case. An unknown column gives null, which makes the reader ignore
    /// its cells.
    /// </summary>
    public static Action<T, string?>? Find(string column) => Setters.GetValueOrDefault(column);

    public static T Create() => (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;

    private static Dictionary<string, Action<T, string?>> FindSetters()
    {
        var setters = new Dictionary<string, Action<T, string?>>(StringComparer.Ordinal);
        foreach (var property in typeof(T).GetProperties(BindingFlags.Public | BindingFlags.Instance))
            setters.TryAdd(property.Name, MakeSetter(property));
        return setters;
    }

    private static Action<T, string?> MakeSetter(PropertyInfo property)
    {
        // Only a public setter counts. The exception waits inside the delegate, so an unsuitable
        // property fails per cell and only if the table has its column.
        if (property.GetSetMethod() is not { } method)
            return (_, _) => throw new ArgumentException($"{property.Name} can only be read.");
        if (property.PropertyType == typeof(string))
        {
            var set = method.CreateDelegate<Action<T, string?>>();
            return (record, cell) => set(record, cell ?? MissingText(property));
        }
        if (property.PropertyType == typeof(int)) return Convert(method, ParseInt);
        if (property.PropertyType == typeof(float)) return Convert(method, ParseFloat);
        if (property.PropertyType == typeof(bool)) return Convert(method, bool.Parse);
        return (_, _) => throw new InvalidCastException($"{property.Name} cannot be filled from a cell.");
    }

    /// <summary>Returns null for a missing cell if the property is nullable, otherwise an empty string. Slow, but rarely needed.</summary>
    private static string? MissingText(PropertyInfo property) =>
        new NullabilityInfoContext().Create(property).WriteState == NullabilityState.Nullable ? null : "";

    private static Action<T, string?> Convert<TValue>(MethodInfo method, Func<string, TValue> parse)
    {
        var set = method.CreateDelegate<Action<T, TValue>>();
        return (record, cell) => set(record, parse(cell ?? throw new InvalidCastException("The cell is missing.")));
    }

    private static int ParseInt(string cell) => int.Parse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static float ParseFloat(string cell)
    {
        // Commas are dropped as group separators, so "1,5" gives 15. Parsing "1e39" gives infinity
        // instead of throwing, hence the check below.
        var number = float.Parse(cell, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
        return float.IsFinite(number) ? number : throw new OverflowException($"\"{cell}\" is too large.");
    }
}
