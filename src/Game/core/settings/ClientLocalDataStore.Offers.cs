using Karvex.Misc;

namespace Karvex.Global;

/// <summary>A timed shop offer that hasn't been shown yet.</summary>
public sealed record ShopOutbreakInfo(int productId, ShopOutbreakType outBreakType);

public sealed partial class ClientLocalDataStore
{
    private readonly Setting<DateTime> lastEventShopDay = Setting.Day(PlayerPrefabsName.LastEventShopDay, day => day);

    /// <summary>The day on which the player last opened the event shop, in server time.</summary>
    public DateTime LastEventShopDay { get => lastEventShopDay.Value; set => lastEventShopDay.Value = value; }

    public Queue<ShopOutbreakInfo> OutBreakInfos { get; } = new();

    public void AddShopOutbreakInfo(ShopOutbreakInfo info) => OutBreakInfos.Enqueue(info);

    public ShopOutbreakInfo? DequeShopOutbreakInfo() => OutBreakInfos.TryDequeue(out var info) ? info : null;
}
