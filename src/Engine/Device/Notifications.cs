namespace Engine;

/// <summary>A desktop replacement for the notifications of a phone. Permission is always granted, and push messages never arrive.</summary>
public sealed class Notifications(World world)
{
    public World World { get; } = world;

    public bool IsPermitted => true;

    public void RequestPermission() { }

    public void RegisterChannel(string id, string name) => Log.Info($"Notification channel {id} \"{name}\" registered.");
}
