/*
 * Builds analytics events and passes them on to two services. LogEvent starts from a fresh
 * dictionary of common properties, lays the event's own over it and records the result with the
 * product service, while LogAppEvent sends only the caller's properties to the other service.
 * Account values join the common properties only after InitAnalyticsWithUserId has set
 * IsAccountUpdated. The class isn't an IOutlivesWorld, so a new world drops the instance and this
 * sign-in state with it.
 */
using Engine;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Logs what players do. Nothing in the game depends on these events.</summary>
public sealed partial class AnalyticsManager : Singleton<AnalyticsManager>
{
    /// <summary>
    /// Singleton creates the instance by reflection and throws if the class has a public
    /// constructor, so this one must stay private.
    /// </summary>
    private AnalyticsManager() { }

    /// <summary>
    /// Hides the type's name inside this class, so that World.Clock and World.Service below refer
    /// to the world that is current at the time of the call.
    /// </summary>
    private static World World => World.Current;

    private static Analytics Services => World.Service<Analytics>();

    /// <summary>Logs an event with the common properties. The event's own properties replace common ones of the same name.</summary>
    public void LogEvent(string eventName, params ReadOnlySpan<(string Key, object Value)> properties)
    {
        var all = GetCommonProps();
        // Assigning through the indexer lets a later value replace an earlier one; Add would throw
        // when an event reuses a common name such as "gold".
        foreach (var (key, value) in properties) all[key] = value;
        Services.Product.Record(eventName, all);
    }

    /// <summary>Logs an event with the second analytics service, without the common properties.</summary>
    public void LogAppEvent(string eventName, params ReadOnlySpan<(string Key, object Value)> properties)
    {
        var own = new Dictionary<string, object>();
        foreach (var (key, value) in properties) own[key] = value;
        Services.App.Record(eventName, own);
    }

    public void SetUserProperties(params ReadOnlySpan<(string Key, object Value)> properties)
    {
        var all = GetCommonPropertiesProps();
        foreach (var (key, value) in properties) all[key] = value;
        Services.Product.SetUserProperties(all);
    }

    private Dictionary<string, object> GetCommonProps()
    {
        var properties = new Dictionary<string, object>
        {
            ["os_type"] = "android",
            ["app_version"] = World.Service<Application>().Version,
            ["event_time"] = new DateTimeOffset(World.Clock.UtcNow).ToUnixTimeMilliseconds(),
            ["hour"] = CodeHelper.GetServerTime().Hour,
        };
        var account = ServerDataStore.Instance.account;
        // Leave out the account's values after a logout, because no account is loaded then.
        if (!IsAccountUpdated || account.id == 0) return properties;

        properties["exp"] = account.exp;
        properties["attendance_day"] = account.dailyAttendanceDay;
        properties["gem"] = account.gem;
        properties["paid_gem"] = account.paidGem;
        properties["gold"] = account.gold;
        properties["paid_gold"] = account.paidGold;
        properties["guild_id"] = account.guildId;
        properties["paid_count"] = account.paidCnt;
        return properties;
    }

    /// <summary>
    /// Describes the device and settings and reads no account data, so it doesn't depend on a
    /// sign-in.
    /// </summary>
    private static Dictionary<string, object> GetCommonPropertiesProps()
    {
        var device = World.Service<Device>();
        var settings = ClientLocalDataStore.Instance;
        // The server type is compared without regard to case: "Global" becomes "global", and any
        // other text becomes "korea".
        return new()
        {
            ["os_type"] = "android",
            ["platform_type"] = device.Platform,
            ["device_model"] = device.Model,
            ["app_version"] = World.Service<Application>().Version,
            ["locale"] = DeviceLanguage.Choose(Device.Culture).ToString(),
            ["lang"] = NameOfTexts(settings.SystemLanguage),
            ["server_type"] = settings.LastSelectedServerType.Equals("global", StringComparison.OrdinalIgnoreCase) ? "global" : "korea",
        };
    }

    /// <summary>
    /// Four languages keep their own names; any other is reported as "English".
    /// </summary>
    private static string NameOfTexts(SystemLanguage language) =>
        language is SystemLanguage.Korean or SystemLanguage.Thai or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional
            ? language.ToString()
            : nameof(SystemLanguage.English);
}
