namespace Engine;

/// <summary>The layers of objects. The layer of an object determines which cameras draw it and which queries find its colliders.</summary>
public static class Layers
{
    private static readonly string[] Names = ["Default", "Character", "StatusEffectField", "Obstacle", "UI", "OverUI", "Common"];

    public const int Default = 0;
    public const int Character = 1;
    public const int StatusEffectField = 2;
    public const int Obstacle = 3;
    public const int UI = 4;
    public const int OverUI = 5;

    /// <summary>
    /// The layer of objects that exist in every scene. Their camera draws only this layer, so that the scene's objects aren't drawn twice.
    /// </summary>
    public const int Common = 6;

    /// <summary>Returns the layer with this name, or -1 if the name is unknown.</summary>
    public static int ByName(string name) => Array.IndexOf(Names, name);
}

/// <summary>The sorting layers, from back to front. Objects in a layer are sorted by sorting order, then by position in the tree.</summary>
public enum SortingLayer { Default, Character, Projectile, Foreground, UI, OverUI }
