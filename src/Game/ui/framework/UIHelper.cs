namespace Karvex.Misc;

/// <summary>
/// Helper methods for everything that many screens show in the same way, such as texts, slots, rewards and prices. Each topic has its own
/// file.
/// </summary>
public static partial class UIHelper
{
    private const string CommonAtlas = "UI_Common";
    private const string UIFolder = "Assets/Prefabs/UI/";
    private const string SlotFolder = UIFolder + "Slot/";
}
