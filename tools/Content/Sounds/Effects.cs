using static Karvex.Tools.Content.Sounds.Instruments;
using static Karvex.Tools.Content.Sounds.Tones;

namespace Karvex.Tools.Content.Sounds;

/// <summary>All sound effects, by their file in Assets/. They have no reverb, because the same sound can play four times at once.</summary>
/// <remarks>Melodic sounds in the lobby and at the end of a battle are in C major, like the music there.</remarks>
public static class Effects
{
    // The perceived loudness of the sounds, in decibels. Music is at -25. Sounds that are heard more often are quieter.
    private const double Touch = -24, Deed = -22, Reward = -20, Feast = -18;
    private const double Blow = -22, Shot = -24, Cast = -20;

    public static readonly Dictionary<string, (double Loudness, Func<float[]> Make)> All = new()
    {
        // Buttons and windows
        ["Sound/UI/fnt_ui_magic_book_page_flip_08"] = (Touch, () => Join((0, Tap(330, 0.7)), (0.005, Page(0.14, 0.35)))),
        ["Sound/UI/fnt_ui_page_flipping_01"] = (Touch, () => Join((0, Page(0.2, 0.5)), (0.1, Page(0.22, 0.4)))),
        ["Sound/UI/blade_med_hit_02"] = (Deed, () => Metal(0.5, 1850, 1)),
        ["Sound/UI/COINS_Rattle_04_mono"] = (Deed, () => Coins(7, 0.6)),
        ["Sound/UI/Quest Snare 1"] = (Deed, () => Join((0, Snare()), (0.12, Snare()), (0.24, Sum(Snare(), Thump(190, 0.3, 0.5), Tap(420, 0.6))))),
        ["Sound/UI/fnt_ui_magic_book_open_close_01"] = (Deed, () => Join((0, Page(0.3, 0.5)), (0.22, Thump(110, 0.3, 0.8)), (0.24, Chime(0.25, 784, 1047)))),
        ["Sound/UI/Tribal Win 1"] = (Reward, () =>
            Join((0, Taiko()), (0.22, Taiko()), (0.44, Taiko()), (0.55, Taiko()), (0.66, Sum(Taiko(), Horns(0.7, 196, 294, 392))))),
        ["Sound/UI/fnt_ui_use_glass_01"] = (Deed, () => Join((0, Ting(2600, 0.35, 0.5)), (0.05, Ting(3470, 0.3, 0.3)))),
        ["Sound/UI/door_metal_lock"] = (Deed, () => Join((0, Metal(0.12, 700, 0.6)), (0.13, Sum(Metal(0.25, 420, 0.8), Thump(140, 0.15, 0.7))))),
        ["Sound/UI/Roulette_start_1"] = (Deed, () => Join((0, Thump(240, 0.15, 0.5)), (1, Ratchet()))),
        ["Sound/UI/Roulette_end_1"] = (Reward, () => Chime(1, 784, 1047, 1319, 1568)),
        ["Sound/UI/ui_round"] = (Reward, () => Chime(0.6, 784, 1047, 1319)),
        ["Sound/UI/ui_lose"] = (Reward, () => Join((0, Horns(0.4, 262)), (0.3, Horns(0.4, 247)), (0.6, Horns(0.7, 220)))),
        ["Sound/UI/ui_win"] = (Feast, () => Chime(1.3, 523, 659, 784, 1047, 1319, 1568)),
        ["Sound/UI/ui_reward"] = (Deed, () => Join((0, Chime(0.7, 1047, 1319, 1568)), (0.1, Coins(4, 0.4)))),
        ["Sound/UI/ui_success"] = (Reward, () => Join((0, Metal(0.3, 1500, 0.5)), (0.1, Chime(0.9, 784, 1047, 1319)))),
        ["Sound/UI/ui_fail"] = (Reward, () => Join((0, Thump(160, 0.3, 0.7)), (0.12, Thump(110, 0.4, 0.8)))),
        ["Sound/UI/ui_summon"] = (Feast, () => Join((0, Sweep(0.9, 200, 1600, 0.35)), (0.7, Chime(0.8, 784, 1047)))),
        ["Sound/UI/ui_summon_rare"] = (Feast, () => Join((0, Sweep(0.9, 200, 2400, 0.4)), (0.7, Sum(Thump(80, 0.6, 0.8), Horns(0.7, 262, 330, 392))),
            (0.75, Chime(0.75, 1047, 1319, 1568, 2093)))),

        // Hits and projectiles
        ["Sound/Fx/hit_blade"] = (Blow, () => Sum(Whoosh(0.12, 3500, 0.5), Metal(0.2, 2300, 0.45))),
        ["Sound/Fx/hit_blunt"] = (Blow, () => Sum(Thump(95, 0.25, 0.6), Tap(460, 0.9))),
        ["Sound/Fx/hit_sword"] = (Blow, () => Join((0, Sum(Thump(150, 0.15, 0.5), Whoosh(0.08, 3000, 0.4))), (0.02, Metal(0.24, 1450, 0.5)))),
        ["Sound/Fx/hit_dagger"] = (Blow, () => Join((0, Whoosh(0.07, 5200, 0.6)), (0.03, Ting(3400, 0.12, 0.35)))),
        ["Sound/Fx/hit_axe"] = (Blow, () => Sum(Whoosh(0.14, 1800, 0.6), Thump(130, 0.2, 0.6), Metal(0.25, 880, 0.45))),
        ["Sound/Fx/hit_spear"] = (Blow, () => Join((0, Whoosh(0.1, 2600, 0.7)), (0.05, Sum(Thump(180, 0.12, 0.6), Tap(840, 0.5))))),
        ["Sound/Fx/hit_hammer"] = (Blow, () => Sum(Thump(85, 0.3, 0.6), Metal(0.4, 1250, 0.5))),
        ["Sound/Fx/hit_stone"] = (Blow, () => Sum(Tap(230, 0.9), Noise(0.22, _ => 150, _ => 1700, t => Hit(t, 0.2) * 0.9, 6))),
        ["Sound/Fx/hit_slime"] = (Blow, () => Join((0, Whoosh(0.1, 900, 0.7)), (0.03, Sweep(0.14, 240, 620, 0.6)))),
        ["Sound/Fx/hit_shot"] = (Blow, () => Sum(Thump(210, 0.12, 0.8), Whoosh(0.06, 5000, 0.4))),
        ["Sound/Fx/hit_magic"] = (Blow, () => Sum(Sweep(0.3, 1900, 500, 0.4), Ting(1400, 0.3, 0.3))),
        ["Sound/Fx/hit_light"] = (Blow, () => Join((0, Ting(1175, 0.2, 0.35)), (0.04, Ting(1760, 0.3, 0.3)))),
        ["Sound/Fx/hit_ice"] = (Blow, () => Join((0, Whoosh(0.1, 7000, 0.4)), (0.01, Ting(2637, 0.15, 0.35)), (0.05, Ting(3520, 0.2, 0.25)))),
        ["Sound/Fx/hit_fire"] = (Blow, () => Sum(Thump(110, 0.2, 0.4), Noise(0.3, _ => 200, t => 600 + 2600 * Hit(t, 0.3), t => Hit(t, 0.3) * 0.9, 8))),
        ["Sound/Fx/hit_claw"] = (Blow, () => Join((0, Whoosh(0.07, 4200, 0.7)), (0.05, Whoosh(0.07, 3600, 0.7)), (0.1, Whoosh(0.09, 3000, 0.7)))),
        ["Sound/Fx/shot_bow"] = (Shot, () => Sum(Harp(147, 0.1)[..9000], Whoosh(0.18, 2600, 0.5))),
        ["Sound/Fx/shot_magic"] = (Shot, () => Sweep(0.25, 500, 1300, 0.45)),
        ["Sound/Fx/shot_light"] = (Shot, () => Sum(Sweep(0.25, 740, 1175, 0.25), Ting(1480, 0.25, 0.3))),
        ["Sound/Fx/shot_ice"] = (Shot, () => Sum(Whoosh(0.25, 5500, 0.4), Ting(2093, 0.25, 0.3))),
        ["Sound/Fx/shot_fire"] = (Shot, () => Noise(0.28, _ => 250, t => 900 + 6000 * t, t => Swell(t, 0.28, 0.05, 0.2), 10)),
        ["Sound/Fx/shot_throw"] = (Shot, () => Whoosh(0.28, 1500, 0.8)),
        ["Sound/Fx/blast"] = (Cast, () => Sum(Thump(52, 0.8, 0.7), Tap(420, 0.5), Noise(0.8, _ => 160, t => 400 + 3500 * Hit(t, 0.5), t => Hit(t, 0.75) * 0.9))),

        // Casts, merges and deaths
        ["Sound/Fx/cast_start"] = (Blow, () => Sum(Sweep(0.5, 300, 900, 0.3), Ting(1175, 0.5, 0.25))),
        ["Sound/Fx/cast_fire"] = (Cast, () =>
            Noise(0.7, _ => 150, t => 600 + 3000 * Swell(t, 0.7, 0.2, 0.4), t => Swell(t, 0.7, 0.08, 0.45) * (0.8 + 0.3 * Sine(17 * t)), 3)),
        ["Sound/Fx/cast_ice"] = (Cast, () =>
            Join((0, Ting(2093, 0.6, 0.35)), (0.06, Ting(2637, 0.5, 0.3)), (0.12, Ting(3136, 0.5, 0.3)), (0.15, Whoosh(0.3, 7000, 0.3)))),
        ["Sound/Fx/cast_lightning"] = (Cast, () => Join((0, Crackle(0.35)), (0.05, Thump(70, 0.5, 0.5)))),
        ["Sound/Fx/cast_holy"] = (Cast, () => Sum(Choir(523, 0.3), Choir(659, 0.3), Chime(0.8, 1047, 1568))),
        ["Sound/Fx/cast_dark"] = (Cast, () => Sum(Sweep(0.8, 330, 110, 0.6), Noise(0.8, _ => 80, _ => 700, t => Swell(t, 0.8, 0.3, 0.4) * 0.6, 7))),
        ["Sound/Fx/heal"] = (Blow, () => Chime(0.7, 784, 988, 1319)),
        ["Sound/Fx/unit_merge"] = (Cast, () => Join((0, Sweep(0.3, 400, 1200, 0.4)), (0.25, Chime(0.6, 1047, 1319, 1568)))),
        ["Sound/Fx/unit_death"] = (Blow, () => Sum(Sweep(0.45, 420, 90, 0.5), Whoosh(0.4, 900, 0.4))),

        // The wheel of fortune
        ["Demo/Sound/OK"] = (Deed, () => Join((0, Ting(880, 0.25, 0.5)), (0.08, Ting(1319, 0.35, 0.5)))),
        ["Demo/Sound/Click"] = (Touch, () => Thump(620, 0.07, 0.7)),
        ["Demo/Sound/Buzz"] = (Deed, () => Dull(Make(0.3, t => (Saw(110 * t) + Saw(117 * t)) * 0.3 * Swell(t, 0.3, 0.01, 0.08)), _ => 1200)),
        ["Demo/Sound/GameStart"] = (Reward, () => Join((0, Chime(0.6, 523, 784)), (0.16, Chime(0.9, 1047, 1319, 1568)))),
        ["Demo/Sound/WheelSpinTick"] = (Touch, () => Thump(950, 0.04, 0.6)),
        ["Demo/Sound/WheelSpinReward"] = (Reward, () => Join((0, Metal(0.3, 1200, 0.4)), (0.05, Chime(0.9, 880, 1109, 1319, 1760)))),
        ["Demo/Sound/Prize"] = (Feast, () => Join((0, Horns(0.25, 262, 392)), (0.22, Horns(0.9, 330, 392, 523)), (0.24, Chime(1.1, 1047, 1319, 1568, 2093)))),
        ["Demo/Sound/PopCoin"] = (Deed, () => Glide(0.12, t => 500 + 5000 * t, t => Hit(t, 0.13), Sine)),
        ["Demo/Sound/StoreCoin"] = (Deed, () => Join((0, Ting(1976, 0.08, 0.5)), (0.06, Ting(2637, 0.3, 0.5)))),
    };

    private static float[] Join(params (double At, float[] Sound)[] parts)
    {
        var joined = new float[parts.Max(part => (int)(part.At * Mix.Rate) + part.Sound.Length)];
        foreach (var (at, sound) in parts)
            for (var i = 0; i < sound.Length; i++) joined[(int)(at * Mix.Rate) + i] += sound[i];
        return joined;
    }

    private static float[] Page(double seconds, double volume) =>
        Noise(seconds, t => 250 + 700 * t / seconds, t => 1100 + 1500 * t / seconds,
            t => Swell(t, seconds, seconds * 0.6, seconds * 0.3) * volume * (0.7 + 0.3 * Sine(60 * t)), 2);

    private static float[] Whoosh(double seconds, double pitch, double volume) =>
        Noise(seconds, _ => pitch * 0.4, t => pitch * (1.4 - 0.6 * t / seconds),
            t => Swell(t, seconds, seconds * 0.25, seconds * 0.7) * volume * 1.6, 4);

    private static float[] Thump(double pitch, double seconds, double volume) => Sum(
        Glide(seconds, t => pitch * (1 + 1.2 * Math.Exp(-t * 45)), t => Hit(t, seconds, 0.001) * volume, Sine),
        Noise(0.04, _ => pitch * 2, _ => pitch * 14, t => Hit(t, 0.04, 0.001) * volume * 0.5));

    /// <summary>Makes the sound of a knock on wood. It is the part of a hit that even small speakers can reproduce.</summary>
    private static float[] Tap(double pitch, double volume) => Make(0.09, t =>
        (Sine(pitch * t) * Hit(t, 0.08, 0.002) + Sine(pitch * 2.1 * t) * Hit(t, 0.04, 0.002) * 0.5) * volume);

    private static float[] Ting(double pitch, double seconds, double volume) => Make(seconds, t =>
        (Sine(pitch * t) * Hit(t, seconds) + Sine(pitch * 2.76 * t) * Hit(t, seconds * 0.4) * 0.35) * volume);

    private static float[] Metal(double seconds, double pitch, double volume)
    {
        double[] partials = [1, 1.41, 1.83, 2.37, 2.92, 3.61];
        return Make(seconds, t =>
        {
            var sum = 0.0;
            for (var i = 0; i < partials.Length; i++) sum += Sine(pitch * partials[i] * t) * Hit(t, seconds / (1 + i * 0.35), 0.001) / (1 + i * 0.4);
            return sum * volume * 0.4;
        });
    }

    private static float[] Chime(double seconds, params double[] pitches) =>
        Join([.. pitches.Select((pitch, i) => (i * 0.07, Ting(pitch, Math.Max(0.2, seconds - i * 0.07), 0.45)))]);

    private static float[] Horns(double seconds, params double[] pitches) =>
        Sum([.. pitches.Select(pitch => Horn(pitch, seconds - 0.12))]);

    private static float[] Coins(int count, double seconds)
    {
        var random = new Random(count);
        return Join([.. Enumerable.Range(0, count).Select(i =>
            (i * seconds * 0.7 / count + random.NextDouble() * 0.02, Metal(0.16, 3100 + random.Next(1600), 0.45)))]);
    }

    private static float[] Sweep(double seconds, double from, double to, double volume) => Glide(seconds,
        t => from * Math.Pow(to / from, t / seconds), t => Swell(t, seconds, 0.04, seconds * 0.5) * volume,
        p => Sine(p) * 0.7 + Sine(2 * p) * 0.25 + Sine(3.01 * p) * 0.12);

    private static float[] Crackle(double seconds)
    {
        var random = new Random(11);
        var spark = 0.0;
        return Make(seconds, t =>
        {
            if (random.NextDouble() < 0.012) spark = random.NextDouble() * 2 - 1;
            spark *= 0.93;
            return (spark + (random.NextDouble() - 0.5) * 0.25) * Hit(t, seconds) * 1.3;
        });
    }

    /// <summary>Makes the sound of the roulette wheel: a click for each half wedge during 2.5 turns, the average spin of UIRouletteWheel.</summary>
    private static float[] Ratchet()
    {
        const double Way = 900, Fastest = 900, Slowest = 10, Step = 22.5;
        var clicks = new List<(double, float[])>();
        for (double way = 0, at = 0; way < Way; way += Step)
        {
            clicks.Add((at, Sum(Thump(900, 0.05, 0.5), Metal(0.05, 2400, 0.2))));
            at += Step / (Fastest + (Slowest - Fastest) * Math.Pow((way + Step / 2) / Way, 2));
        }

        return Join([.. clicks]);
    }
}
