using Karvex.Misc;

namespace Karvex.Global;

/// <summary>A timed shop offer that waits to be shown.</summary>
public sealed record ShopOutbreakInfo(int productId, ShopOutbreakType outBreakType);

public sealed partial class ClientLocalDataStore
{
    public Queue<ShopOutbreakInfo> OutBreakInfos { get; } = new();

    public void AddShopOutbreakInfo(ShopOutbreakInfo info) => OutBreakInfos.Enqueue(info);

    public ShopOutbreakInfo? DequeShopOutbreakInfo() => OutBreakInfos.TryDequeue(out var info) ? info : null;
}
