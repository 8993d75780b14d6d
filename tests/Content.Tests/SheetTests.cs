/*
 * Checks that the drawing and sound commands reject a misspelt or unknown argument with a
 * ContentException that tells the user what is wrong.
 */
using Karvex.Tools.Content.Atlases;
using Karvex.Tools.Content.Effects;
using Karvex.Tools.Content.Figures;
using Karvex.Tools.Content.Sounds;

namespace Karvex.Content.Tests;

public sealed class SheetTests
{
    /// <summary>
    /// Pairs a call with a text its message must contain. The calls run only inside Assert.Throws,
    /// and their other arguments are meant to be valid, so that just one can be at fault.
    /// </summary>
    public static TheoryData<Action, string> Slips => new()
    {
        { static () => FigureSheet.Draw(["hero_01", "hero_99"]), "hero_99" },
        { static () => FilmStrip.Draw("hero_99", "front", []), "hero_99" },
        { static () => FilmStrip.Draw("hero_01", "left", []), "front, back or side" },
        { static () => FilmStrip.Draw("hero_01", "front", ["juggle"]), "juggle" },
        { static () => EffectFilm.Draw(["Effect_Hot"]), "Effect_Hot" },
        { static () => ContactSheet.Draw(["UI_Comon"]), "UI_Comon" },
        { static () => SoundBuilder.Run(["bagpipes"]), "bagpipes" },
    };

    [Theory]
    [MemberData(nameof(Slips))]
    public void The_content_tool_reports_unknown_names_in_its_arguments(Action draw, string told) =>
        Assert.Contains(told, Assert.Throws<ContentException>(draw).Message);
}
