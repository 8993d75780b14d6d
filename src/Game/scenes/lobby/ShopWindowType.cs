namespace Karvex.Scenes;

/// <summary>The windows that one answer of the shop can fill.</summary>
public enum ShopWindowType
{
    Normal = 1,
    Event = 2,
    Alchemist = 3,
}
