using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The place of a hero's or pet's figure in a window. It holds one at a time; asking again for the same one costs nothing.</summary>
public sealed partial class UISpineLoader : Engine.UI.Widget
{
    public Vector3 localScale = Vector3.One;
    public Vector3 localPosition;

    /// <summary>Layer and sorting layer of figures that the world draws.</summary>
    public string layerName = "UI";

    /// <summary>The canvas draws the figure, between its other widgets.</summary>
    public bool useSkeletonGraphic = true;

    public SiblingIndexType siblingIndexType;
    public SceneObject? siblingTarget;
    public AnimDirection animDirection = AnimDirection.FRONT;

    [SetByCode]
    public int characterId;

    [SetByCode]
    public string lastSpineName = "";

    [SetByCode]
    public SkeletonPlayer? skeletonAnimation;

    [SetByCode]
    public UISkeletonGraphic? skeletonGraphic;

    [SetByCode]
    public SceneObject? spineObj;

    public void LoadCharacterSpine(int characterId) => throw new NotImplementedException();

    public void LoadCharacterSkeletonGraphic(int characterId) => throw new NotImplementedException();

    public void LoadSpine(string spineName, string animName) => throw new NotImplementedException();

    public void LoadSkeletonGraphic(string spineName, string animName) => throw new NotImplementedException();

    public void EnableSpine(bool enabled) => throw new NotImplementedException();

    public bool IsEnableSpine() => throw new NotImplementedException();

    public void SetSortingOrder(int order) => throw new NotImplementedException();

    public void SetGrayScale(bool enabled) => throw new NotImplementedException();
}
