using Engine;

namespace Brenmoor.Roulette.Model.Master;

/// <param name="id">From 1 to 8.</param>
/// <param name="count">The number of coins.</param>
public sealed record Wedge(sbyte id, ItemId itemId, sbyte count);

/// <summary>The prizes on the wheel, in order. Each line of the file is a wedge with its id, coin and count.</summary>
public sealed class Wedges : IAsset<Wedges>
{
    private const int Count = 8;

    public Wedge[] entries = [];

    public Wedge? Find(int id) => Array.Find(entries, entry => entry.id == id);

    public static bool CanRead(string fileEnding) => fileEnding == ContentKeys.DataAsset;

    public static Wedges Read(ContentFile file, ContentSystem content)
    {
        var lines = File.ReadAllLines(file.Path);
        var entries = new List<Wedge>();
        var faults = new List<string>();
        for (var i = 0; i < lines.Length; i++)
        {
            // Accept a wedge only if its id matches its position, because the wheel uses the id to calculate where to stop.
            if (Parse(lines[i]) is { } wedge && wedge.id == i + 1) entries.Add(wedge);
            else faults.Add($"{file.Path}:{i + 1}: '{lines[i]}'; expected \"{i + 1} COIN COUNT\" " +
                $"with a coin kind and a count from 1 to {sbyte.MaxValue}.");
        }

        if (lines.Length != Count) faults.Add($"{file.Path}: {lines.Length} wedges; expected {Count}.");
        return faults.Count == 0 ? new Wedges { entries = [.. entries] } : throw new InvalidDataException(string.Join('\n', faults));
    }

    private static Wedge? Parse(string line) =>
        line.Split(' ') is [var id, var item, var count]
        && sbyte.TryParse(id, out var number) && sbyte.TryParse(count, out var coins) && coins > 0
        && Enum.TryParse<ItemId>(item, out var coin) && Enum.IsDefined(coin) && coin != ItemId.None
            ? new(number, coin, coins)
            : null;
}
