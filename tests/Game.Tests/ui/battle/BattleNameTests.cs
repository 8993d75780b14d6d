using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>Checks that the battle's name is large enough for the smallest common window, in every language and at every difficulty.</summary>
public sealed class BattleNameTests : BattleWindowTests, IDisposable
{
    /// <summary>The font size, in canvas units, that equals 12 pixels in a window of 1024 x 768.</summary>
    private const float Legible = 22.4f;

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    public static TheoryData<SystemLanguage> Languages => [.. Enum.GetValues<SystemLanguage>()];

    /// <summary>Releases the fonts, because other tests check the reference counts of fonts.</summary>
    public void Dispose()
    {
        PrefabFontHelper.Instance.Object.Destroy();
        World.Step(0);
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void The_name_of_every_battle_is_displayed_at_a_readable_size(SystemLanguage language)
    {
        Speak(language);
        Run["GetCurrentRound"] = 20;
        (Device.SelectedAlchemistNodeId, Device.SelectedTrialStageId, Device.SelectedEventBossDungeonDifficulty) = (12, 100, 20);
        var window = Open<UIBattleWaitingWindow>();
        PrefabFontHelper.Instance.ApplyToNewSlotsImmediate(window.Object);
        var small = new SortedSet<string>();
        foreach (var scene in ClientDataStore.Instance.GetBattleScene())
            foreach (var _ in WaysOf(scene))
            {
                Run["GetBattleSceneId"] = scene.Id;
                window.Refresh();
                foreach (var label in new[] { window.difficultyText, window.stageText })
                    if (label.Object.IsActive && !(label.Fits && label.ShownSize >= Legible)) small.Add($"{label.Text}: {label.ShownSize:0.0}");
            }

        Assert.Empty(small);
    }

    /// <summary>Selects each mode and difficulty of the scene in turn.</summary>
    private static IEnumerable<int> WaysOf(ClientBattleScene scene)
    {
        var modes = scene.ESceneType == SceneType.Stage ? Enum.GetValues<StageBattleMode>() : [StageBattleMode.NormalMode];
        foreach (var mode in modes)
            foreach (var difficulty in Enum.GetValues<WorldDifficulty>().Where(static it => it != WorldDifficulty.None))
            {
                (Device.StageBattleMode, Device.SelectedWorldDifficulty) = (mode, (int)difficulty);
                if (Enum.IsDefined((AlchemistDifficultyType)difficulty)) Device.SelectedAlchemistDifficultyType = (AlchemistDifficultyType)difficulty;
                yield return (int)difficulty;
            }
    }

    private void Speak(SystemLanguage language)
    {
        Device.SystemLanguage = language;
        ClientDataStore.Instance.PreloadText();
        var fonts = PrefabFontHelper.Instance;
        fonts.StartRoutine(fonts.PreloadLanguage());
        for (var i = 0; i < 100 && !fonts.preloaded; i++) World.Step(0);
    }
}
