using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Tests.Core;

public sealed class FontTests : IDisposable
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly Label label;

    public FontTests()
    {
        var root = new SceneObject("window", world: world);
        root.AddComponent<RectNode>();
        label = root.AddComponent<Label>();
    }

    private static PrefabFontHelper Fonts => PrefabFontHelper.Instance;

    public void Dispose()
    {
        Fonts.Object.Destroy();
        world.Step(0);
    }

    [Fact]
    public void The_Thai_font_is_used_for_Thai_text_and_released_after_switching_to_English()
    {
        Apply(SystemLanguage.English, "korea");
        Assert.Null(label.Font);

        Apply(SystemLanguage.Thai, "korea");
        var key = ContentFontProvider.GetKey(SystemLanguage.Thai)!;
        Assert.Contains("Thai", label.Font!.Name);
        Assert.Equal(1, ContentFontProvider.GetRefCount(key));

        Apply(SystemLanguage.English, "korea");
        Assert.Equal(0, ContentFontProvider.GetRefCount(key));
    }

    [Fact]
    public void Players_on_the_global_server_get_fallback_fonts_for_all_writing_systems()
    {
        Apply(SystemLanguage.English, "Global");
        Assert.Null(label.Font);
        Assert.Equal(3, world.Service<Templates>().Theme.DefaultFont.Fallbacks.Count);
    }

    /// <summary>Players choose their language on the title screen, before the game knows their server.</summary>
    [Theory]
    [InlineData(SystemLanguage.Thai)]
    [InlineData(SystemLanguage.ChineseSimplified)]
    [InlineData(SystemLanguage.ChineseTraditional)]
    public void The_names_of_all_languages_are_legible_before_the_first_sign_in(SystemLanguage language)
    {
        Apply(language, "");
        Assert.All(OptionDataLanguage.All.SelectMany(option => option.Text), letter => Assert.True(label.Font!.Has(letter)));
    }

    [Fact]
    public async Task A_font_that_cannot_be_loaded_is_not_counted_as_in_use()
    {
        Assert.Null(await ContentFontProvider.AcquireFontForKeyAsync("no font.asset"));
        Assert.Equal(0, ContentFontProvider.GetRefCount("no font.asset"));
    }

    private void Apply(SystemLanguage language, string server)
    {
        ClientLocalDataStore.Instance.SystemLanguage = language;
        ClientLocalDataStore.Instance.LastSelectedServerType = server;
        Fonts.preloaded = false;
        SceneObject? done = null;
        Fonts.StartRoutine(Fonts.ApplyLocalizedFontToInstance(label.Object, applied => done = applied));
        for (var i = 0; i < 20 && done == null; i++) world.Step(0);
        Assert.Same(label.Object, done);
        Assert.Equal(1, label.GetComponent<CanvasGroup>()!.Alpha);
    }
}
