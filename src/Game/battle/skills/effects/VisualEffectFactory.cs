using System.Numerics;
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Creates visual effects by the names of their templates.</summary>
public sealed class VisualEffectFactory : Singleton<VisualEffectFactory>
{
    private const string resourcePath = "Assets/Prefabs/Battle/VisualEffect/";

    private readonly Dictionary<string, string> keys = [];
    private float scaleRate = 1;

    private VisualEffectFactory() { }

    /// <summary>Sets the scale of visual effects relative to the reference screen.</summary>
    public void SetScaleRate(float rate) => scaleRate = rate;

    /// <summary>Creates an effect, or returns null if its name is unknown or the player has switched off battle effects.</summary>
    /// <param name="isUIEffect">Whether the effect belongs to the user interface. Such an effect never returns to the pool.</param>
    public VisualEffect? CreateEffect(string? effectName, SceneObject? parent, bool isPlay, bool isUIEffect)
    {
        if (string.IsNullOrEmpty(effectName)) return null;
        if (!isUIEffect && !ClientLocalDataStore.Instance.SkillEffectVisible) return null;
        if (BattleObjectPool.Instance.GetPoolObject(KeyOf(effectName), active: false)?.GetComponent<VisualEffect>() is not { } effect) return null;
        if (isUIEffect) effect.IsNoReturnObject = true;
        if (isPlay) effect.Play();
        effect.Object.SetParent(parent);
        // Use the parent's layer, because the camera that renders battle windows ignores all other layers.
        if (isUIEffect && parent != null) effect.Object.SetLayerOfAll(parent.Layer);
        Scale(effect);
        effect.Object.LocalPosition = Vector3.Zero;
        return effect;
    }

    private void Scale(VisualEffect effect)
    {
        if (effect.isChangeLocalScale)
        {
            effect.Object.LocalScale = effect.changeLocalScale;
        }
        else if (!effect.IsChangedScale)
        {
            effect.Object.LocalScale *= scaleRate;
            effect.IsChangedScale = true;
        }
    }

    private string KeyOf(string effectName)
    {
        if (!keys.TryGetValue(effectName, out var key)) keys[effectName] = key = resourcePath + effectName + ContentKeys.Template;
        return key;
    }
}
