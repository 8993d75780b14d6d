namespace Engine;

/// <summary>Suggests corrections for misspelt names.</summary>
internal static class Spelling
{
    /// <summary>Returns "; did you mean ..." with up to three similar names, or an empty string if no name is similar.</summary>
    public static string Like(string name, IEnumerable<string> known)
    {
        var near = known.Distinct().Where(other => Distance(name, other) <= 1 + name.Length / 5)
            .OrderBy(other => Distance(name, other)).Take(3).ToArray();
        return near.Length == 0 ? "" : $"; did you mean {string.Join(" or ", near)}";
    }

    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                var same = char.ToLowerInvariant(a[i - 1]) == char.ToLowerInvariant(b[j - 1]);
                (diagonal, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, diagonal + (same ? 0 : 1)));
            }
        }

        return row[^1];
    }
}
