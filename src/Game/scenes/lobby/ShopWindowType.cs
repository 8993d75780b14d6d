namespace Karvex.Scenes;

/// <summary>The windows that can show the response to a shop request.</summary>
public enum ShopWindowType
{
    Normal = 1,
    Event = 2,
    Alchemist = 3,
}
