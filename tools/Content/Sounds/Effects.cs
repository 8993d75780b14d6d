using static Karvex.Tools.Content.Sounds.Tones;

namespace Karvex.Tools.Content.Sounds;

/// <summary>All sound effects, by their file in Assets/. A plus sign plays sounds at the same time.</summary>
/// <remarks>
/// In a fight, players recognise the kind of a sound by its rhythm: a hit is a single stroke, a shot is a breath of air, a spell swells, a heal
/// consists of rising bells, and a defeated figure tumbles. Battle sounds use the notes e and b, which belong to the keys of all battle tunes.
/// Lobby sounds and the chimes of rewards use the notes c, e and g, which belong to the keys of the lobby's music (F major), of the victory music
/// and of the wheel's music (both C major).
/// </remarks>
public sealed class Effects(int take) : Foley(take)
{
    // The perceived loudness of the sounds, in decibels. Music is at -25. Sounds that are heard more often are quieter.
    private const double Touch = -24, Deed = -22, Reward = -20, Feast = -18;
    private const double Shot = -25, Blow = -23.5, Cast = -19;

    // In each sound, the first number is the length in seconds, and the last number is the volume.
    public Dictionary<string, (double Loudness, Func<float[]> Make)> All => new()
    {
        // Buttons and windows
        ["Sound/UI/fnt_ui_magic_book_page_flip_08"] = (Touch, () => Strike("block", 0.06, 2.2, 0.6) + Page(0.14, 0.2)),
        ["Sound/UI/fnt_ui_page_flipping_01"] = (Touch, () => Page(0.2, 0.5) + Page(0.22, 0.4).At(0.1)),
        ["Sound/UI/blade_med_hit_02"] = (Deed, () => Strike("agogo", 0.6, 0.7, 0.7) + Strike("triangle", 0.5, 2, 0.3) + Thud(0.1, 190, 0.4)),
        ["Sound/UI/COINS_Rattle_04_mono"] = (Deed, () => Coins(0.45, 7)),
        ["Sound/UI/Quest Snare 1"] = (Deed, () => Drums("s", 0, 0.12, 0.24) + Strike("t", 0.4, 0.8, 0.6).At(0.24)),
        ["Sound/UI/fnt_ui_magic_book_open_close_01"] = (Deed, () => Page(0.3, 0.3) + (Thud(0.2, 110, 0.5) + Chime(0.5, "g5 c6")).At(0.22)),
        ["Sound/UI/Tribal Win 1"] = (Reward, () => InHall(Drums("t", 0, 0.22, 0.44, 0.55, 0.66) + Play("horn", 0.6, "g3 d4 g4", 0.5).At(0.66))),
        ["Sound/UI/fnt_ui_use_glass_01"] = (Deed, () => Dice(1.1) + Dice(1.3).At(0.03)),
        ["Sound/UI/door_metal_lock"] = (Deed, () =>
            Strike("cowbell", 0.06, 0.5, 0.4) + (Strike("agogo", 0.2, 1.2, 0.5) + Thud(0.12, 140, 0.5)).At(0.13)),
        ["Sound/UI/Roulette_start_1"] = (Deed, () => Thud(0.15, 240, 0.5) + Ratchet().At(1)),
        ["Sound/UI/Roulette_end_1"] = (Reward, () => InHall(Chime(1, "g5 c6 e6 g6"))),
        ["Sound/UI/ui_round"] = (Reward, () => InHall(Strike("t", 0.6, 1, 0.5) + Play("horn", 0.4, "b3 e4", 0.4) + Chime(0.8, "e5 b5 e6"))),
        ["Sound/UI/ui_lose"] = (Reward, () =>
            InHall(Play("horn", 0.3, "g4 e4", 0.4, gap: 0.3) + (Play("horn", 0.8, "b3 e4", 0.5) + Strike("t", 0.7, 1.3, 0.5)).At(0.6))),
        ["Sound/UI/ui_win"] = (Feast, () =>
            InHall(Chime(1.3, "c5 e5 g5 c6 e6") + (Play("trumpet", 0.5, "g4 c5 g5", 0.4) + Strike("c", 1.2, 1, 0.2)).At(0.28))),
        ["Sound/UI/ui_reward"] = (Deed, () => Chime(0.8, "c6 e6 g6") + Coins(0.3, 4).At(0.1)),
        ["Sound/UI/ui_success"] = (Reward, () => InHall(Strike("agogo", 0.4, 0.7, 0.4) + Chime(0.9, "g5 c6 e6 g6").At(0.1))),
        ["Sound/UI/ui_star"] = (Deed, () => Chime(0.5, "g6") + Strike("triangle", 0.4, 1.5, 0.3)),
        ["Sound/UI/ui_fail"] = (Reward, () => Play("marimba", 0.1, "e4 c4", 0.6, gap: 0.16) + Thud(0.25, 110, 0.3).At(0.16)),
        ["Sound/UI/ui_summon"] = (Feast, () => InHall(Rise(0.7) + (Chime(1, "g5 c6 g6") + Strike("splash", 0.8, 1, 0.2)).At(0.7))),
        ["Sound/UI/ui_summon_rare"] = (Feast, () =>
            InHall(Rise(0.7) + (Play("horn", 0.7, "c4 e4 g4", 0.5) + Drums("t", 0, 0.12) + Strike("c", 1.2, 1, 0.25) + Chime(1.2, "c6 e6 g6 c7")).At(0.7))),

        // Hits
        ["Sound/Fx/hit_sword"] = (Blow, () => Strike("splash", 0.35, 0.9, 0.4) + Strike("agogo", 0.7, 0.75, 0.6) + Thud(0.2, 150, 0.5)),
        ["Sound/Fx/hit_blade"] = (Blow, () => Swish(0.12, 1600, 0.25) + (Strike("triangle", 0.7, 2.3, 0.7) + Strike("splash", 0.3, 1, 0.4)).At(0.01)),
        ["Sound/Fx/hit_dagger"] = (Blow, () =>
            Swish(0.08, 2600, 0.25) + (Strike("stick", 0.15, 0.6, 0.6) + Strike("triangle", 0.3, 1.7, 0.5)).At(0.01)),
        ["Sound/Fx/hit_axe"] = (Blow, () =>
            Swish(0.14, 600, 0.25) + (Strike("block", 0.3, 1.7, 0.8) + Strike("cowbell", 0.4, 1.2, 0.5) + Thud(0.25, 110, 0.5)).At(0.02)),
        ["Sound/Fx/hit_spear"] = (Blow, () => Swish(0.1, 1100, 0.3) + (Strike("stick", 0.3, 1.3, 0.8) + Thud(0.15, 190, 0.4)).At(0.03)),
        ["Sound/Fx/hit_hammer"] = (Blow, () => Strike("agogo", 0.9, 1.4, 0.7) + Strike("surdo", 0.5, 0.9, 0.6) + Strike("stick", 0.2, 1.8, 0.4)),
        ["Sound/Fx/hit_blunt"] = (Blow, () => Strike("slap", 0.3, 1.5, 0.5) + Strike("block", 0.3, 2.6, 0.5) + Thud(0.3, 95, 0.7)),
        ["Sound/Fx/hit_stone"] = (Blow, () => Strike("stick", 0.3, 2.6, 0.8) + Crackle(0.3, 18, 1000, 0.6) + Thud(0.2, 130, 0.5)),
        ["Sound/Fx/hit_slime"] = (Blow, () =>
            Strike("slap", 0.25, 2.6, 0.5) + Bubble(0.15, 260, 0.7).At(0.02) + Bubble(0.12, 420, 0.5).At(0.09) + Bubble(0.1, 330, 0.3).At(0.16)),
        ["Sound/Fx/hit_claw"] = (Blow, () => Scratch() + Scratch().At(0.06) + Scratch().At(0.12)),
        ["Sound/Fx/hit_shot"] = (Blow, () => Strike("block", 0.2, 1.2, 0.8) + Strike("stick", 0.1, 0.9, 0.4) + Thud(0.15, 220, 0.5)),
        ["Sound/Fx/hit_magic"] = (Blow, () => Thud(0.15, 240, 0.4) + Spell(0.3, 2600, 500, 0.7) + Glitter(0.15, 4, "e6 b6 e7", 0.2)),
        ["Sound/Fx/hit_light"] = (Blow, () => Thud(0.1, 330, 0.3) + Strike("triangle", 0.5, 1.8, 0.5) + Glitter(0.2, 7, "e6 b6 e7", 0.4)),
        ["Sound/Fx/hit_ice"] = (Blow, () => Strike("stick", 0.12, 0.7, 0.5) + Crackle(0.2, 30, 4000, 0.6) + Glitter(0.15, 7, "f#7 b7 d8 e8", 0.5)),
        ["Sound/Fx/hit_fire"] = (Blow, () => Strike("gunshot", 0.3, 1.1, 0.4) + Flame(0.35, 0.01, 0.8)),

        // Shots
        ["Sound/Fx/shot_bow"] = (Shot, () => Play("harp", 0.1, "d3", 0.5).Damp(0.25) + Strike("stick", 0.1, 0.8, 0.3) + Swish(0.2, 1500, 0.4)),
        ["Sound/Fx/shot_throw"] = (Shot, () => Swish(0.11, 800, 0.5) + Swish(0.11, 950, 0.6).At(0.08) + Swish(0.1, 1100, 0.4).At(0.16)),
        ["Sound/Fx/shot_magic"] = (Shot, () => Spell(0.24, 500, 1500, 0.6) + Glitter(0.18, 3, "e6 b6", 0.15)),
        ["Sound/Fx/shot_light"] = (Shot, () => Swish(0.22, 2200, 0.3) + Glitter(0.2, 6, "e6 b6 e7", 0.5)),
        ["Sound/Fx/shot_ice"] = (Shot, () => Swish(0.24, 4500, 0.5) + Glitter(0.2, 5, "f#7 b7 e8", 0.25)),
        ["Sound/Fx/shot_fire"] = (Shot, () => Flame(0.3, 0.06, 0.8) + Swish(0.26, 500, 0.3)),

        // Spells, merges and defeats
        ["Sound/Fx/cast_start"] = (Cast, () => Strike("t", 0.6, 0.9, 0.7) + Play("horn", 0.3, "b3 e4 b4", 0.6, gap: 0.06)),
        ["Sound/Fx/cast_fire"] = (Cast, () => Flame(1, 0.25, 0.9) + Swish(0.6, 600, 0.3) + Thud(0.4, 70, 0.4).At(0.22)),
        ["Sound/Fx/cast_ice"] = (Cast, () => Chime(0.8, "b6 e6 b5") + Glitter(0.7, 18, "b6 e7 b7", 0.3) + Crackle(0.5, 40, 5500, 0.3).At(0.2)),
        ["Sound/Fx/cast_lightning"] = (Cast, () =>
            Strike("slap", 0.1, 0.6, 0.8) + Crackle(0.35, 60, 4000, 0.8) + Strike("gunshot", 0.9, 1.3, 0.8).At(0.05)),
        ["Sound/Fx/cast_holy"] = (Cast, () =>
            Play("choir", 0.4, "e4 b4 e5", 0.6) + Play("harp", 0.2, "e4 b4 e5", 0.6, gap: 0.08) + Glitter(0.8, 9, "e7 b7", 0.1).At(0.2)),
        ["Sound/Fx/cast_dark"] = (Cast, () =>
            Play("choir", 0.5, "b3 e3", 0.6, gap: 0.1) + Spell(0.8, 900, 150, 0.5) + Strike("surdo", 0.6, 1.3, 0.5).At(0.1)),
        ["Sound/Fx/blast"] = (Cast, () =>
            Strike("gunshot", 1, 1.6, 0.9) + Thud(0.6, 55, 0.7) + Strike("stick", 0.1, 2, 0.4) + Crackle(0.7, 30, 1500, 0.3).At(0.08)),
        ["Sound/Fx/heal"] = (Feast, () =>
            Chime(0.5, "e5 b5 e6 b6 e6 b6") + Strike("triangle", 1.2, 1.5, 0.5) + Glitter(0.6, 14, "b6 e7 b7", 0.25).At(0.1)),
        ["Sound/Fx/unit_merge"] = (Feast, () =>
            Rise(0.3) + (Play("horn", 0.3, "e4 b4", 0.5) + Chime(0.9, "e5 b5 e6 b6") + Strike("splash", 0.6, 1, 0.2)).At(0.28)),
        ["Sound/Fx/unit_death"] = (Cast, () => Play("marimba", 0.2, "b4 e4 b3", 0.7, gap: 0.13) + Tumble() + Thud(0.5, 82, 0.6).At(0.4)),

        // The wheel of fortune
        ["Demo/Sound/OK"] = (Deed, () => Chime(0.4, "a5 e6")),
        ["Demo/Sound/Click"] = (Touch, () => Strike("block", 0.06, 1.3, 0.7)),
        ["Demo/Sound/Buzz"] = (Deed, () => Play("harpsichord", 0.12, "a#2 a2", 0.6, gap: 0.1)),
        ["Demo/Sound/GameStart"] = (Reward, () => InHall(Chime(1, "c5 g5 c6 e6 g6"))),
        ["Demo/Sound/WheelSpinTick"] = (Touch, () => Strike("castanet", 0.04, 1.4, 0.6)),
        ["Demo/Sound/WheelSpinReward"] = (Reward, () => InHall(Strike("agogo", 0.4, 0.7, 0.4) + Chime(0.9, "a5 c6 f6 a6").At(0.05))),
        ["Demo/Sound/Prize"] = (Feast, () =>
            InHall(Play("horn", 0.15, "c4 g4", 0.5) + (Play("horn", 0.8, "e4 g4 c5", 0.5) + Chime(1.1, "c6 e6 g6 c7")).At(0.22))),
        ["Demo/Sound/PopCoin"] = (Deed, () => Bubble(0.13, 600, 0.8)),
        ["Demo/Sound/StoreCoin"] = (Deed, () => Coins(0.08, 2) + Chime(0.4, "c7").At(0.05)),
    };

    private float[] Chime(double seconds, string notes) => Play("celesta", seconds / 2, notes, 0.6, gap: 0.07);

    /// <summary>Plays a rhythm on a drum. The last stroke is the loudest.</summary>
    private float[] Drums(string name, params double[] times) => Sum(times.Select(at => Strike(name, 0.5, 1, at == times[^1] ? 0.9 : 0.6).At(at)));

    private float[] Coins(double seconds, int count) =>
        Sum(Enumerable.Range(0, count).Select(i => Strike("triangle", 0.15, Vary(1.5, 0.25), 0.5).At(Vary(i * seconds / count, 0.2))));

    /// <summary>Lets something bounce. The bounces follow each other faster and faster.</summary>
    private float[] Bounce(string name, double size, int count, double volume) =>
        Sum(Enumerable.Range(0, count).Select(i => Strike(name, 0.25, size, volume / (1 + 0.3 * i)).At(Vary(0.45 * (1 - Math.Pow(0.7, i)), 0.06))));

    private float[] Dice(double size) => Bounce("castanet", size, 5, 0.7);

    /// <summary>Makes the sound of a wooden figure that topples over.</summary>
    private float[] Tumble() => Bounce("block", 1.6, 6, 1.2);

    private float[] Scratch() => Spell(0.05, 2600, 1200, 0.6) + Crackle(0.04, 10, 2000, 0.5);

    private float[] Page(double seconds, double volume) => Swish(seconds, 1100, volume) + Crackle(seconds, 12, 1700, volume / 2);

    /// <summary>Announces something great with a cymbal that is played backwards.</summary>
    private float[] Rise(double seconds) => [.. Strike("splash", seconds * 2, 1.2, 0.3)[..(int)(seconds * Mix.Rate)].Reverse()];

    /// <summary>Makes the sound of the roulette wheel: a click for each half wedge during 2.5 turns, the average spin of UIRouletteWheel.</summary>
    private float[] Ratchet()
    {
        const double Way = 900, Fastest = 900, Slowest = 10, Step = 22.5;
        var clicks = new List<float[]>();
        for (double way = 0, at = 0; way < Way; way += Step)
        {
            clicks.Add(Strike("castanet", 0.05, 1.3, 0.5).At(at));
            at += Step / (Fastest + (Slowest - Fastest) * Math.Pow((way + Step / 2) / Way, 2));
        }

        return Sum(clicks);
    }
}
