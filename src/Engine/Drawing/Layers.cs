namespace Engine;

/// <summary>Decide which camera draws an object and which query finds a collider.</summary>
public static class Layers
{
    private static readonly string[] Names = ["Default", "Character", "StatusEffectField", "Obstacle", "UI", "OverUI", "Common"];

    public const int Default = 0;
    public const int Character = 1;
    public const int StatusEffectField = 2;
    public const int Obstacle = 3;
    public const int UI = 4;
    public const int OverUI = 5;

    /// <summary>What lies over every scene. Its camera would otherwise draw the scene a second time.</summary>
    public const int Common = 6;

    /// <summary>-1 for an unknown name.</summary>
    public static int ByName(string name) => Array.IndexOf(Names, name);
}

/// <summary>From back to front; within one, the sorting order decides, then the order in the tree.</summary>
public enum SortingLayer { Default, Character, Projectile, Foreground, UI, OverUI }
