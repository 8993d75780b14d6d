using Engine;

namespace Karvex.Misc;

/// <summary>Who is drawn by which camera, and in front of whom.</summary>
public static partial class CodeHelper
{
    public static void ChangeLayersRecursively(SceneObject trans, string name) => trans.SetLayerOfAll(Layers.ByName(name));

    /// <summary>Only the objects that carry the component change.</summary>
    public static void ChangeLayersRecursively<T>(SceneObject trans, string name) where T : class => trans.SetLayerOfAll<T>(Layers.ByName(name));

    /// <summary>Lower units stand in front; at the same height those further right.</summary>
    public static int GetBattleSpineSortOrder(SceneObject unit) => (int)(-1000 * unit.Position.Y) + (int)(100 * unit.Position.X);

    public static int GetLobbySpineSortOrder(SceneObject character) => (int)(-100 * character.Position.Y);
}
