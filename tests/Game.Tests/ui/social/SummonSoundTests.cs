/*
 * Compares how loud the summon result window is when one card turns over and when the animation of
 * 100 summons is skipped. HearLoudness opens the window and steps the world, while Hear50Ms
 * renders the sound of each frame and PowerOf measures it.
 */
using Engine;
using Karvex.Server.Data;
using Karvex.Tests.Core;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class SummonSoundTests() : ScreenTests(step: 1 / 60f)
{
    [Fact]
    public void Skipping_the_animation_of_100_summons_is_at_most_6_dB_louder_than_turning_over_one_card()
    {
        World.Service<AudioSystem>().Mix.IsHeard = true;
        var oneCard = HearLoudness(summons: 1, isSkipped: false);
        Assert.InRange(HearLoudness(summons: 100, isSkipped: true), oneCard - 1, oneCard + 6);
    }

    /// <summary>Summons different heroes, every other card rare, and returns the level of the loudest 50 ms, in decibels.</summary>
    private float HearLoudness(int summons, bool isSkipped)
    {
        var heroes = DataStore.GetCharacterDataAll().FindAll(static hero => hero.Drawable == 1);
        Store.drawnCharacters = [.. Enumerable.Range(0, summons).Select(i =>
            new ServerDrawnCharacter { characterId = heroes[i % heroes.Count].Id, card = 1, isSpecialSummon = i % 2 == 1 })];
        var window = Open<UICharacterDrawResultWindow>(CallRecorder.Of<IUILobbyEventHandler>().Item1);
        World.Step(0);
        if (isSkipped) window.OnClick_ChracterDrawConfirm();
        // The loudest of 40 slices, or two seconds, counts. The factor is 10 because PowerOf
        // returns a mean square, so 6 dB is about four times the power.
        return 10 * MathF.Log10(Enumerable.Range(0, 40).Max(_ => PowerOf(Hear50Ms())));
    }

    /// <summary>
    /// Three frames of 1/60 second make 50 ms, which relies on the step passed to the base class.
    /// Sound files are awaited before rendering so that late loading cannot leave a gap.
    /// </summary>
    private short[] Hear50Ms() => [.. Enumerable.Range(0, 3).SelectMany(_ =>
    {
        World.Step(0);
        Loudspeaker.WaitForFiles();
        return Loudspeaker.Render(SoundMix.Rate / 60);
    })];

    private static float PowerOf(short[] samples) => samples.Average(static sample => sample / (float)short.MaxValue * (sample / (float)short.MaxValue));
}
