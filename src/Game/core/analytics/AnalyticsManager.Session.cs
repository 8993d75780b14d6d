using Engine;

namespace Karvex.Global;

public sealed partial class AnalyticsManager
{
    private const string FirstOpenedKey = "first_opened";

    private DateTime sessionStartTime;

    /// <summary>Whether an account has been loaded since the program started. Until then, events don't contain account data.</summary>
    public bool IsAccountUpdated { get; private set; }

    private bool isWhite;

    private string SessionId => sessionStartTime.Ticks.ToString();

    /// <summary>Starts an analytics session. Called whenever the server has sent the account data.</summary>
    /// <param name="isWhite">Whether this is a developer's account. Its attempted purchases aren't logged.</param>
    public void InitAnalyticsWithUserId(string userId, bool isWhite)
    {
        if (userId.Length == 0) return;
        this.isWhite = isWhite;
        SetUserId(userId);
        IsAccountUpdated = true;
        LogFirstOpen();
        LogCreatedAccount();
        sessionStartTime = World.Clock.UtcNow;
        LogEvent("sign_in", ("session_id", SessionId));
        AnalyticsLifecycleManager.CreateLifecycleManager();
    }

    public void SetUserId(string userId)
    {
        Services.Product.SetUserId(userId);
        LogEvent("app_start");
    }

    internal void LogPause() =>
        LogEvent("app_exit",
            ("pause_time", Now), ("session_id", SessionId),
            ("session_duration_sec", (float)(World.Clock.UtcNow - sessionStartTime).TotalSeconds));

    internal void LogResume() => LogEvent("app_comeback", ("resume_time", Now), ("session_id", SessionId));

    internal void LogQuit() => LogEvent("app_exit", ("quit_time", Now));

    private static string Now => World.Clock.UtcNow.ToString("O");

    private void LogFirstOpen()
    {
        var store = World.Service<KeyValueStore>();
        if (store.GetInt(FirstOpenedKey) != 0) return;
        LogEvent("first_open");
        store.Set(FirstOpenedKey, 1);
        store.Flush();
    }

    private void LogCreatedAccount()
    {
        var settings = ClientLocalDataStore.Instance;
        if (!settings.Created) return;
        LogEvent("create_account");
        settings.Created = false;
    }
}
