/*
 * Subscribes the analytics log methods to the application's pause, resume and quit events, through
 * one component on an object that outlasts scene changes.
 */
using Engine;

namespace Karvex.Global;

/// <summary>Reports when the player leaves the application, returns to it or quits it.</summary>
public sealed class AnalyticsLifecycleManager : Component
{
    private static AnalyticsLifecycleManager? instance;

    public static void CreateLifecycleManager()
    {
        // Sign-in calls this again for each loaded account; a second component would subscribe
        // again and log every pause, resume and quit twice.
        if (instance.Exists()) return;
        var handler = new SceneObject("AnalyticsLifecycleHandler");
        handler.KeepAcrossScenes();
        instance = handler.AddComponent<AnalyticsLifecycleManager>();
    }

    protected override void OnCreate()
    {
        var application = World.Service<Application>();
        application.Paused += AnalyticsManager.Instance.LogPause;
        application.Resumed += AnalyticsManager.Instance.LogResume;
        application.Quitting += AnalyticsManager.Instance.LogQuit;
    }
}
