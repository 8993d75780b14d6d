namespace Engine;

/// <summary>A desktop needs no permission for notifications, and no push message ever comes.</summary>
public sealed class Notifications(World world)
{
    public World World { get; } = world;

    public bool IsPermitted => true;

    public void RequestPermission() { }

    public void RegisterChannel(string id, string name) => Log.Info($"Notification channel {id} \"{name}\" registered.");
}
