using System.Numerics;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>What a battle says is legible in the smallest usual window, in scripts of every height and width.</summary>
public sealed class SmallScreenTests : ModeTests
{
    private const float SmallestLetters = 11.95f;

    private readonly SortedSet<string> tooSmall = [];

    public SmallScreenTests() : base("Window")
    {
        KnowLessons();
        foreach (var hero in Store.characters) hero.level = 40;
        Client.World.Service<Screen>().Resize(1024, 768);
    }

    [Theory]
    [InlineData(SystemLanguage.English)]
    [InlineData(SystemLanguage.Korean)]
    [InlineData(SystemLanguage.Thai)]
    [InlineData(SystemLanguage.Vietnamese)]
    public void Battles_are_legible_on_small_screens(SystemLanguage language)
    {
        Speak(language);
        foreach (var mode in new[] { SceneType.BattleGround, SceneType.GuildRaidBoss, SceneType.PvPBattleNormal, SceneType.Stage, SceneType.TrialDungeon })
        {
            Arrange(mode);
            Begin(mode);
            Look(mode);
            Battle.SendCheat("ClearStage", []);
            Client.World.StepUntil(HasResult);
            Wait(2);
            Look(mode);
        }

        Assert.True(tooSmall.Count == 0, string.Join(Environment.NewLine, tooSmall));
    }

    private void Speak(SystemLanguage language)
    {
        ClientLocalDataStore.Instance.SystemLanguage = language;
        ClientDataStore.Instance.PreloadText();
        var fonts = PrefabFontHelper.Instance;
        fonts.StartRoutine(fonts.PreloadLanguage());
        Client.World.StepUntil(() => fonts.preloaded);
    }

    private bool HasResult()
    {
        if (Find<UIStoryDialogWindow>() is { IsOpened: true } story) story.OnBackKey();
        return Client.World.Scenes.FindComponents<UIWindowBase>().Exists(static window => window.IsOpened
            && window is UIBattleClearResultBaseWindow or UIGuildRaidClearResultWindow or UIBattlePvPResultWindow or UIBattleGroundClearWindow);
    }

    private void Look(SceneType mode)
    {
        foreach (var label in Client.World.Scenes.FindComponents<Label>().FindAll(static label => label.Enabled && !string.IsNullOrWhiteSpace(label.Text)))
            if (PixelsOf(label) is > 0 and < SmallestLetters and var pixels)
                tooSmall.Add($"{mode}, {label.Object.GetComponentInParents<UIWindowBase>()?.GetType().Name}, {label.Object.Name}: '{label.Text}' has {pixels:0.0} pixels");
    }

    /// <summary>Nothing for what stands in the world, and for numbers in flight: the smaller one is, the less it tells.</summary>
    private static float PixelsOf(Label label)
    {
        if (label.Object.GetComponentInParents<UIDamageFloater>() != null) return 0;
        if (label.Object.GetComponentInParents<Canvas>()?.Camera is not { } camera) return 0;
        var (top, bottom) = (Vector2.Transform(new(0, label.ShownSize), label.Object.ToWorld), Vector2.Transform(default, label.Object.ToWorld));
        return (camera.WorldToScreen(new(top, 0)) - camera.WorldToScreen(new(bottom, 0))).Length();
    }
}
