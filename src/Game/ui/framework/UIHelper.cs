namespace Karvex.Misc;

/// <summary>Builds texts, slots, rewards, prices and whatever else many screens show in the same way. Each topic has its own file.</summary>
public static partial class UIHelper
{
    private const string CommonAtlas = "UI_Common";
    private const string UIFolder = "Assets/Prefabs/UI/";
    private const string SlotFolder = UIFolder + "Slot/";
}
