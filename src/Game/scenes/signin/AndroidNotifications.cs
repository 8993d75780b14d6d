/*
 * Asks for the notification permission only while it isn't granted, and registers one channel with
 * a fixed id and name.
 */
using Engine;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Prepares the device for notifications. The game itself doesn't send any.</summary>
public sealed class AndroidNotifications : Singleton<AndroidNotifications>
{
    private const string CHANNEL_ID = "myChannel";
    private const string CHANNEL_NAME = "Default Channel";

    private AndroidNotifications() { }

    /// <summary>
    /// Looked up at each use, so the service belongs to the world that is current then.
    /// </summary>
    private static Notifications Service => World.Current.Service<Notifications>();

    public void RequestAuthorization()
    {
        if (!Service.IsPermitted) Service.RequestPermission();
    }

    public void RegisterNotificationChannel() => Service.RegisterChannel(CHANNEL_ID, CHANNEL_NAME);
}
