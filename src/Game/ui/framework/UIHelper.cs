namespace Karvex.Misc;

/// <summary>Builds what many screens show alike: texts, slots, rewards, prices. Each topic has its file in the folder that it belongs to.</summary>
public static partial class UIHelper
{
    private const string CommonAtlas = "UI_Common";
    private const string UIFolder = "Assets/Prefabs/UI/";
    private const string SlotFolder = UIFolder + "Slot/";
}
