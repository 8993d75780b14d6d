namespace Karvex.Misc;

/// <summary>Helper methods for elements that many screens have in common, such as texts, slots, rewards and prices.</summary>
/// <remarks>Each topic has its own file in the folder that it belongs to, for example <c>rewards/UIHelper.Icons.cs</c>.</remarks>
public static partial class UIHelper
{
    private const string CommonAtlas = "UI_Common";
    private const string UIFolder = "Assets/Prefabs/UI/";
    private const string SlotFolder = UIFolder + "Slot/";
}
