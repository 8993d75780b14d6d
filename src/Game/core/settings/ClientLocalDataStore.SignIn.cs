using Engine;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class ClientLocalDataStore
{
    private readonly Setting<bool> isAutoLogin = Setting.Switch(PlayerPrefabsName.IsAutoLogin, false);
    private readonly Setting<PlatformType> lastLoginPlatformType = Setting.Choice(PlayerPrefabsName.LastLoginPlatformType, PlatformType.GUEST);
    private readonly Setting<bool> isCheckedTermOfUse = Setting.Switch(PlayerPrefabsName.IsCheckedTermOfUse, false);
    private readonly Setting<bool> created = Setting.Switch(PlayerPrefabsName.Created, false);
    private readonly Setting<DateTime> lastNoticeTime = Setting.Day(PlayerPrefabsName.LastNoticeTime, day => day);

    public bool IsAutoLogin { get => isAutoLogin.Value; set => isAutoLogin.Value = value; }

    public PlatformType LastLoginPlatformType { get => lastLoginPlatformType.Value; set => lastLoginPlatformType.Value = value; }

    /// <summary>The id of the last guest. It must stay secret, because anyone who knows it can sign in as this guest.</summary>
    public string LastLoginGuestId
    {
        get => World.Current.Service<SecretStore>().Get(nameof(PlayerPrefabsName.LastLoginPlatformId));
        set => World.Current.Service<SecretStore>().Set(nameof(PlayerPrefabsName.LastLoginPlatformId), value);
    }

    public bool IsCheckedTermOfUse { get => isCheckedTermOfUse.Value; set => isCheckedTermOfUse.Value = value; }

    /// <summary>Whether an account was created on this machine but hasn't been reported to the analytics service yet.</summary>
    public bool Created { get => created.Value; set => created.Value = value; }

    /// <summary>The day on which the announcement last opened automatically.</summary>
    public DateTime LastNoticeTime { get => lastNoticeTime.Value; set => lastNoticeTime.Value = value; }
}
