using Engine;

namespace Karvex.Misc;

/// <summary>The layers of objects and their draw order. An object's layer determines which camera draws it.</summary>
public static partial class CodeHelper
{
    public static void ChangeLayersRecursively(SceneObject trans, string name) => trans.SetLayerOfAll(Layers.ByName(name));

    /// <summary>Changes the layer of the object and its descendants. Skips objects without a component of type <typeparamref name="T"/>.</summary>
    public static void ChangeLayersRecursively<T>(SceneObject trans, string name) where T : class => trans.SetLayerOfAll<T>(Layers.ByName(name));

    /// <summary>Returns a unit's draw order. Lower units are in front. At the same height, units further right are in front.</summary>
    public static int GetBattleSpineSortOrder(SceneObject unit) => (int)(-1000 * unit.Position.Y) + (int)(100 * unit.Position.X);

    public static int GetLobbySpineSortOrder(SceneObject character) => (int)(-100 * character.Position.Y);
}
