using Engine;
using Engine.UI;

public sealed partial class PrefabFontHelper
{
    /// <summary>Labels changed in one frame; 0 for all at once.</summary>
    public int applyBatchSize = 64;

    /// <summary>A window is hidden by transparency while its fonts change; else it is switched off.</summary>
    public bool preferCanvasGroupHide = true;

    /// <summary>Makes a cell or widget with the right font from its first frame on.</summary>
    public SceneObject? CreateSlotInstance(string templateKey, SceneObject? parent)
    {
        // It keeps the place within its parent that the template gives it.
        var made = World.Service<Templates>().Create(templateKey, parent);
        ApplyToNewSlotsImmediate(made);
        return made;
    }

    /// <summary>After a change of the language the window around it brings the new font, once that is loaded.</summary>
    public void ApplyToNewSlotsImmediate(SceneObject? root)
    {
        if (!root.Exists() || _cachedFont == null || CurrentLanguage != _cachedLang) return;
        foreach (var label in root.GetComponentsInChildren<Label>(includeHidden: true)) ApplyFont(label);
        root.Rebuild();
    }

    /// <summary>Changes a whole window, a batch of labels a frame, and then hands it to the callback.</summary>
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
