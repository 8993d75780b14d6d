/*
 * Loads skeleton data by name and builds scene objects that play it.
 * LoadCharacterSkeletonDataAsset finds the data and gives it an atlas, and MakeSkeleton puts the
 * data on a new copy of the base template. The public loaders combine these two, either for one
 * direction or for all four, where left is the side figure flipped. Missing assets lead to null
 * results rather than exceptions, so callers must check what they get.
 */
using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Creates figures from skeleton data. All figures that face the same way share an atlas.</summary>
public static partial class ResourceLoader
{
    private const string SkeletonFolder = "Assets/SpineAsset/Character/";
    private const string SkeletonBaseKey = SkeletonFolder + "spine_character_base" + ContentKeys.Template;

    /// <summary>The atlases for skeletons whose names contain these parts. The first match counts.</summary>
    private static readonly (string Part, string Atlas)[] SkeletonAtlases =
    [
        ("back", "CharacterSpineAtlas_Back"), ("front", "CharacterSpineAtlas_Front"), ("side", "CharacterSpineAtlas_Side"),
    ];

    public static SkeletonData? LoadCharacterSkeletonDataAsset(string skeletonName)
    {
        // The name "hero_01_front" leads to the key
        // "Assets/SpineAsset/Character/hero_01_front_SkeletonData" plus the data asset ending.
        var data = LoadSync<SkeletonData>(SkeletonFolder + skeletonName + "_SkeletonData" + ContentKeys.DataAsset);
        // The atlas is only looked up while the data has none, so later calls that get the same
        // data object skip it. If no atlas was found, the next call tries again.
        if (data == null) Log.Error("There is no skeleton prefab : " + skeletonName);
        else data.Sprites ??= LoadAtlasFor(skeletonName);
        return data;
    }

    public static SceneObject? LoadCharacterSkeletonBase() => Templates.Create(SkeletonBaseKey);

    public static SceneObject? LoadCharacterSkeletonWithAsset(string skeletonName, bool isRight)
    {
        var data = LoadCharacterSkeletonDataAsset(skeletonName);
        return MakeSkeleton(data, isFlipped: !isRight)?.Object;
    }

    /// <summary>Creates a figure that can face all four directions, as a child of the unit.</summary>
    public static SkeletonAnimationInfo LoadCharacterAllSkeleton(string baseName, SceneObject unit)
    {
        // Left and right share this one data object; only the flip of their players differs.
        var side = LoadCharacterSkeletonDataAsset(baseName + "_side");
        return new()
        {
            back = Attach(MakeSkeleton(LoadCharacterSkeletonDataAsset(baseName + "_back"), false), unit),
            front = Attach(MakeSkeleton(LoadCharacterSkeletonDataAsset(baseName + "_front"), false), unit),
            left = Attach(MakeSkeleton(side, true), unit),
            right = Attach(MakeSkeleton(side, false), unit),
        };
    }

    /// <summary>Creates a figure that faces a single direction and can't turn.</summary>
    /// <param name="layerName">The name of both the layer and the sorting layer.</param>
    public static SkeletonPlayer? LoadSkeletonCustom(
        string baseName, AnimDirection direction, SceneObject parent, string layerName, int sortingOrder, Vector3 localScale, Vector3 localPosition)
    {
        // LEFT is the only direction that is flipped; the others use the skeleton of their postfix
        // as it is.
        var made = LoadCharacterSkeletonWithAsset(baseName + direction.GetSpineNamePostfix(), direction != AnimDirection.LEFT);
        if (made == null) return null;
        made.SetParent(parent);
        made.LocalScale = localScale;
        made.LocalPosition = localPosition;
        made.Layer = Layers.ByName(layerName);
        // The layer name must also be a member of SortingLayer, or Enum.Parse throws.
        if (made.GetComponent<SkeletonRenderer>() is { } renderer)
            (renderer.SortingLayer, renderer.SortingOrder) = (Enum.Parse<SortingLayer>(layerName), sortingOrder);
        return made.GetComponent<SkeletonPlayer>();
    }

    private static SkeletonPlayer? MakeSkeleton(SkeletonData? data, bool isFlipped)
    {
        // Only a missing base object or player gives null here. Null data is still assigned, so a
        // figure can exist without a skeleton.
        if (LoadCharacterSkeletonBase()?.GetComponent<SkeletonPlayer>() is not { } player) return null;
        // Data and flip are set before Initialize runs; keep this order.
        player.Data = data;
        player.InitiallyFlipped = isFlipped;
        player.Initialize();
        return player;
    }

    private static SkeletonPlayer? Attach(SkeletonPlayer? player, SceneObject unit)
    {
        player?.Object.SetParent(unit, keepWorld: false);
        if (player != null) player.Object.LocalPosition = Vector3.Zero;
        return player;
    }

    /// <summary>
    /// Returns null if the name contains none of the parts or the template can't be created.
    /// </summary>
    private static Atlas? LoadAtlasFor(string skeletonName)
    {
        // Without a match, FirstOrDefault gives a tuple of nulls, which the next line catches
        // before it creates anything. The comparison is case-sensitive.
        var name = SkeletonAtlases.FirstOrDefault(one => skeletonName.Contains(one.Part)).Atlas;
        if (name == null || Templates.Create(name + ContentKeys.Template) is not { } carrier) return null;
        var atlas = carrier.GetComponent<SpriteCollection>()?.Atlas;
        // The carrier was created only to read its atlas reference, so it is removed from the
        // scene again.
        carrier.Destroy();
        return atlas;
    }
}
