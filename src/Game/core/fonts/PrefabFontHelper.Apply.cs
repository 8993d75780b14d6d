using Engine;
using Engine.UI;

public sealed partial class PrefabFontHelper
{
    /// <summary>The number of labels changed per frame; 0 to change all at once.</summary>
    public int applyBatchSize = 64;

    /// <summary>Whether a window is made transparent while its fonts change. Otherwise, it is deactivated.</summary>
    public bool preferCanvasGroupHide = true;

    /// <summary>Creates a cell or widget whose labels already have the right font in their first frame.</summary>
    public SceneObject? CreateSlotInstance(string templateKey, SceneObject? parent)
    {
        // Pass no position, so that the object keeps the position that the template defines relative to the parent.
        var made = World.Service<Templates>().Create(templateKey, parent);
        ApplyToNewSlotsImmediate(made);
        return made;
    }

    /// <summary>Sets the font of all labels in a new object. Does nothing while the font of a new language is loading.</summary>
    public void ApplyToNewSlotsImmediate(SceneObject? root)
    {
        if (!root.Exists() || _cachedFont == null || CurrentLanguage != _cachedLang) return;
        foreach (var label in root.GetComponentsInChildren<Label>(includeHidden: true)) ApplyFont(label);
        root.Rebuild();
    }

    /// <summary>Changes the fonts of a whole window, one batch of labels per frame. Then calls the callback with the window.</summary>
    public IEnumerator<Wait> ApplyLocalizedFontToInstance(SceneObject? instance, Action<SceneObject?> onApplied)
    {
        if (instance == null)
        {
            onApplied(null);
            yield break;
        }

        if (!preloaded || CurrentLanguage != _cachedLang) yield return Wait.For(StartRoutine(PreloadLanguage()));
        if (!instance.Exists()) yield break;
        var wasActive = instance.IsActive;
        if (wasActive) SetHidden(instance, isHidden: true);
        var labels = instance.GetComponentsInChildren<Label>(includeHidden: true);
        if (_cachedFont != null)
        {
            for (var i = 0; i < labels.Count; i++)
            {
                if (i > 0 && applyBatchSize > 0 && i % applyBatchSize == 0) yield return Wait.Frame;
                if (labels[i].Exists()) ApplyFont(labels[i]);
            }
        }
        else if (globalMode && _cachedFallbackFonts.Count > 0)
        {
            var usual = World.Service<Templates>().Theme.DefaultFont;
            foreach (var font in labels.Select(label => label.Font ?? usual).Distinct()) SetFallbacks(font);
        }

        if (!instance.Exists()) yield break;
        instance.Rebuild();
        if (wasActive) SetHidden(instance, isHidden: false);
        onApplied(instance);
    }

    private void ApplyFont(Label label)
    {
        if (label.GetComponent<FontAppliedMarker>() != null) return;
        label.Font = _cachedFont;
        label.Object.AddComponent<FontAppliedMarker>();
    }

    private void SetHidden(SceneObject instance, bool isHidden)
    {
        if (!preferCanvasGroupHide)
        {
            instance.IsActive = !isHidden;
            return;
        }

        var group = instance.GetComponent<CanvasGroup>() ?? instance.AddComponent<CanvasGroup>();
        group.Alpha = isHidden ? 0 : 1;
        group.IsInteractable = group.BlocksTouches = !isHidden;
    }
}
