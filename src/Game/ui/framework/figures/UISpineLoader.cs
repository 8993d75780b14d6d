using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Shows the figure of a hero, pet or enemy. Doesn't load the current figure again.</summary>
public sealed partial class UISpineLoader : Widget
{
    private const string Idle = "idle";
    private const float SwellSeconds = 0.5f;
    private static readonly Curve Swelling = Curve.Parse("0:0 0.15:-0.25 0.42:1 0.75:-0.12 1:0");
    private const string GraphicTemplate = "Assets/Prefabs/UI/UISkeletonGraphicCharacter" + ContentKeys.Template;

    public Vector3 localScale = Vector3.One;
    public Vector3 localPosition;

    /// <summary>Whether the canvas draws the figure among its widgets. If not, the figure is above or below the whole canvas.</summary>
    public bool useSkeletonGraphic = true;

    public SiblingIndexType siblingIndexType;
    public SceneObject? siblingTarget;
    public AnimDirection animDirection = AnimDirection.FRONT;

    /// <summary>The id of the hero that was last loaded by id. Loading a figure by its name doesn't change this value.</summary>
    [SetByCode]
    public int characterId;

    private string lastSpineName = "";
    private UISkeletonGraphic? skeletonGraphic;
    private SceneObject? spineObj;

    /// <summary>Loads the hero's figure in its current skin. Does nothing if the hero doesn't exist.</summary>
    public void LoadCharacterSpine(int characterId)
    {
        if (ClientDataStore.Instance.GetCharacterData(characterId) == null) return;
        this.characterId = characterId;
        LoadSpine(CodeHelper.GetCharacterSkinSpine(characterId), Idle);
        if (useSkeletonGraphic) EnableSpine(true);
    }

    public void LoadCharacterSkeletonGraphic(int characterId)
    {
        if (ClientDataStore.Instance.GetCharacterData(characterId) == null) return;
        this.characterId = characterId;
        LoadSkeletonGraphic(CodeHelper.GetCharacterSkinSpine(characterId), Idle);
    }

    public void LoadSpine(string spineName, string animName)
    {
        if (useSkeletonGraphic) LoadSkeletonGraphic(spineName, animName);
        else LoadMesh(spineName, animName);
    }

    public void LoadSkeletonGraphic(string spineName, string animName)
    {
        if (spineName == lastSpineName || !Replace(GraphicTemplate, spineName)) return;
        skeletonGraphic = spineObj!.GetComponent<UISkeletonGraphic>();
        skeletonGraphic?.LoadSkeleton(spineName, animDirection, animName);
        var target = siblingTarget?.SiblingIndex ?? 0;
        spineObj.SiblingIndex = siblingIndexType switch
        {
            SiblingIndexType.First => 0,
            SiblingIndexType.Next => target + 1,
            SiblingIndexType.Prev => target,
            _ => int.MaxValue,
        };
    }

    public void EnableSpine(bool enabled)
    {
        if (spineObj != null) spineObj.IsActive = enabled;
    }

    public bool IsEnableSpine() => spineObj is { IsActive: true };

    /// <summary>Makes the figure grey or restores its colours. Only works for figures on a canvas.</summary>
    public void SetGrayScale(bool enabled) => skeletonGraphic?.SetGrayScale(enabled);

    /// <summary>Makes the figure grow for a moment, for example to celebrate a new level.</summary>
    public void Swell()
    {
        if (spineObj == null) return;
        var tween = spineObj.GetComponent<ScaleTween>() ?? spineObj.AddComponent<ScaleTween>(it =>
            (it.From, it.To, it.Duration, it.Curve) = (localScale, localScale * 1.2f, SwellSeconds, Swelling));
        tween.Play();
    }

    /// <summary>Destroys the current figure and creates the object for a new one.</summary>
    /// <returns>False if the object couldn't be created.</returns>
    private bool Replace(string templateKey, string spineName)
    {
        spineObj?.Destroy();
        (skeletonGraphic, skeletonAnimation) = (null, null);
        spineObj = PrefabFontHelper.Instance.CreateSlotInstance(templateKey, Object);
        lastSpineName = spineObj == null ? "" : spineName;
        if (spineObj == null) return false;
        spineObj.LocalScale = localScale;
        spineObj.LocalPosition = localPosition;
        return true;
    }
}
