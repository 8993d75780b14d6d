namespace Karvex.Misc;

/// <summary>Helper methods for what many screens show in the same way, such as texts, slots, rewards and prices.</summary>
public static partial class UIHelper
{
    private const string CommonAtlas = "UI_Common";
    private const string UIFolder = "Assets/Prefabs/UI/";
    private const string SlotFolder = UIFolder + "Slot/";
}
