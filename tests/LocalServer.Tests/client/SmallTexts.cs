using System.Numerics;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Finds texts that are too small to read in the smallest common window, in any language.</summary>
internal static class SmallTexts
{
    private const float SmallestLetters = 11.95f;

    public static void Begin(World world, SystemLanguage language)
    {
        world.Service<Screen>().Resize(1024, 768);
        ClientLocalDataStore.Instance.SystemLanguage = language;
        ClientDataStore.Instance.PreloadText();
        var fonts = PrefabFontHelper.Instance;
        fonts.StartRoutine(fonts.PreloadLanguage());
        world.StepUntil(() => fonts.preloaded);
    }

    /// <summary>Returns a description of each label whose letters are too small or whose text doesn't fit.</summary>
    public static IEnumerable<string> Among(IEnumerable<Label> labels) =>
        from label in labels
        where label.Enabled && !string.IsNullOrWhiteSpace(label.Text)
        let pixels = PixelsOf(label)
        where pixels > 0 && (pixels < SmallestLetters || !label.Fits)
        select $"{label.Object.GetComponentInParents<UIWindowBase>()?.GetType().Name}, {label.Object.Name}: '{label.Text}' has {pixels:0.0} pixels";

    /// <summary>
    /// Returns the size of the letters in pixels, or 0 for labels without a canvas camera and for damage numbers, where the small ones matter less.
    /// </summary>
    private static float PixelsOf(Label label)
    {
        if (label.Object.GetComponentInParents<UIDamageFloater>() != null) return 0;
        if (label.Object.GetComponentInParents<Canvas>()?.Camera is not { } camera) return 0;
        var (top, bottom) = (Vector2.Transform(new(0, label.ShownSize), label.Object.ToWorld), Vector2.Transform(default, label.Object.ToWorld));
        return (camera.WorldToScreen(new(top, 0)) - camera.WorldToScreen(new(bottom, 0))).Length();
    }
}
