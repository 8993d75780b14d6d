/*
 * Plays each mode in each language and gathers the texts that SmallTexts reports, first on the
 * board before the fight and then beside the result. Both lists must be empty. HasResult tells
 * when the stage is over and closes an open story on the way.
 */
using Engine.Tests;
using Engine.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>All texts before and after a fight must be legible in the smallest usual window.</summary>
public sealed class SmallScreenTests : ModeTests
{
    public SmallScreenTests() : base("Window")
    {
        SkipTutorials();
        foreach (var hero in Store.characters) hero.level = 40;
    }

    public static TheoryData<SceneType, SystemLanguage> ModesAndLanguages
    {
        get
        {
            var data = new TheoryData<SceneType, SystemLanguage>();
            foreach (SceneType mode in Modes)
                foreach (var language in Enum.GetValues<SystemLanguage>()) data.Add(mode, language);
            return data;
        }
    }

    [Theory]
    [MemberData(nameof(ModesAndLanguages))]
    public void All_battle_text_is_large_enough_to_read_in_small_windows(SceneType mode, SystemLanguage language)
    {
        SmallTexts.Begin(Client.World, language);
        Arrange(mode);
        Begin(mode);
        // The list is built at once, before the cheat changes the screen, and is kept so that a
        // failure names the texts of both moments.
        var board = Look();
        Battle.SendCheat("ClearStage", []);
        Client.World.StepUntil(HasResult);
        Wait(2);
        board.Concat(Look()).MustBeNone();
    }

    private List<string> Look() => [.. SmallTexts.Among(Client.World.Scenes.FindComponents<Label>())];

    /// <summary>
    /// Runs repeatedly while the world is stepped. It has a side effect: an open story gets the
    /// back key.
    /// </summary>
    private bool HasResult()
    {
        if (Find<UIStoryDialogWindow>() is { IsOpened: true } story) story.OnBackKey();
        return Client.World.Scenes.FindComponents<UIWindowBase>().Exists(static window => window.IsOpened
            && window is UIBattleClearResultBaseWindow or UIGuildRaidClearResultWindow or UIBattlePvPResultWindow or UIBattleGroundClearWindow);
    }
}
