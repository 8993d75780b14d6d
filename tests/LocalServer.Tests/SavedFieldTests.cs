using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Tests;

public sealed class SavedFieldTests
{
    private static readonly JsonSerializerOptions Strict =
        new() { IncludeFields = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    /// <summary>
    /// Reads a sample of all data that version 1.0 saves about players and guilds. Players would lose the data of a field that is renamed, or that
    /// gets another type. If you delete a field because nothing needs its data any more, also delete it in SavedFields.json.
    /// </summary>
    [Fact]
    public void All_fields_that_version_1_0_has_saved_still_exist()
    {
        using var file = typeof(SavedFieldTests).Assembly.GetManifestResourceStream("SavedFields.json")!;
        Assert.All(JsonNode.Parse(file)!.AsObject(), static saved =>
        {
            var space = saved.Key.StartsWith(nameof(Guild), StringComparison.Ordinal) ? typeof(Guild) : typeof(Profile);
            var type = space.Assembly.GetType($"{space.Namespace}.{saved.Key}", throwOnError: true)!;
            saved.Value.Deserialize(type, Strict);
        });
    }
}
