using System.Text.Json;

namespace Engine;

/// <summary>An event for an analytics service.</summary>
public sealed record RecordedEvent(string Name, IReadOnlyDictionary<string, object> Properties);

/// <summary>Records analytics events in memory and in a local file. Nothing is sent anywhere, and write errors are only logged.</summary>
public sealed class EventRecorder(World world, string name)
{
    private const int MostEvents = 1000;
    private const long LargestFile = 4 << 20;

    private readonly Queue<RecordedEvent> events = new();
    private readonly string? file = world.Options.DataFolder is { } folder ? Path.Combine(folder, $"events-{name}.jsonl") : null;

    /// <summary>The latest events, oldest first.</summary>
    public IReadOnlyCollection<RecordedEvent> Events => events;

    public string? UserId { get; private set; }

    public IReadOnlyDictionary<string, object> UserProperties { get; private set; } = new Dictionary<string, object>();

    public void SetUserId(string id) => UserId = id;

    public void SetUserProperties(IReadOnlyDictionary<string, object> properties) => UserProperties = properties;

    public void Record(string eventName, IReadOnlyDictionary<string, object>? properties = null)
    {
        var recorded = new RecordedEvent(eventName, properties ?? new Dictionary<string, object>());
        if (events.Count == MostEvents) events.Dequeue();
        events.Enqueue(recorded);
        if (file != null) Write(file, recorded);
    }

    private void Write(string file, RecordedEvent recorded)
    {
        try
        {
            if (new FileInfo(file) is { Exists: true, Length: > LargestFile }) File.Move(file, file + ".old", overwrite: true);
            File.AppendAllText(file, JsonSerializer.Serialize(new { UserId, recorded.Name, recorded.Properties }) + "\n");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or NotSupportedException)
        {
            Log.Warning($"An event was not recorded: {fault.Message}");
        }
    }
}

/// <summary>The two analytics services that the game reports to.</summary>
public sealed class Analytics(World world)
{
    /// <summary>Events about the player's actions in the game.</summary>
    public EventRecorder Product { get; } = new(world, "product");

    /// <summary>Only the most important events, such as a new account or a finished duel.</summary>
    public EventRecorder App { get; } = new(world, "app");
}
