/*
 * Turns attack data into keyframes on a Take for strikes, chants and charges. Strike collects
 * timed stances, flashes and bow pictures in one pass over the blows, then hands them to Pose,
 * Flash, Squash and Glow, which write the timelines. Key lists must be in time order, and the pace
 * of a key shapes the change from that key to the next one. A Take keeps one timeline for each
 * bone and kind of change, so a later call for the same pair replaces the earlier one.
 */
using static Karvex.Tools.Content.Figures.Motions.Pace;

namespace Karvex.Tools.Content.Figures.Motions;

/// <summary>The animations of attacks and skills. Every attack pauses briefly on impact, so that it looks powerful.</summary>
public static class Fighting
{
    /// <param name="blows">The attacks in this animation. All attacks take the same time.</param>
    /// <param name="magic">The colour of the light around the figure until the last attack has hit, or null for a plain attack.</param>
    public static void Strike(Take take, IReadOnlyList<Blow> blows, FigureArt art, string? magic = null)
    {
        // Magic uses the first 30% of the take to raise the figure. The blows share the rest
        // equally, and there must be at least one, because flashes[0] is read below.
        var start = magic == null ? 0 : take.Length * .3f;
        var beat = (take.Length - start) / blows.Count;
        var poses = new List<(float Time, Stance Stance, Pace Pace)> { (0, default, Smooth) };
        if (magic != null) poses.Add((start, Raised, Smooth));
        var flashes = new List<(float Time, Blow Blow)>();
        var bow = new List<(float Time, string? Attachment)> { (0, "right") };
        for (var i = 0; i < blows.Count; i++)
        {
            // For example, two plain blows in a take of length 1 have a beat of .5. The second
            // starts at .5, is ready at .635, hits at .71 and holds its impact until .8.
            var from = start + beat * i;
            var hit = from + beat * .42f;
            poses.Add((from + beat * .27f, blows[i].Ready, Fast));
            // This key and the next have the same stance, which creates the pause on impact.
            poses.Add((hit, blows[i].Impact, Even));
            poses.Add((from + beat * .6f, blows[i].Impact, Smooth));
            flashes.Add((hit, blows[i]));
            // The drawn bow appears during the wind-up and changes back at the hit, when the arm
            // is released.
            bow.AddRange([(from + beat * .12f, FigureArt.DrawnBow), (hit, "right")]);
            take.Hit(hit);
        }

        // The default stance is all zeros, so the attack ends at rest, just as it began.
        poses.Add((take.Length, default, Smooth));
        Pose(take, poses);
        Flash(take, flashes);
        Squash(take, start, flashes[0].Time);
        if (magic != null) Glow(take, magic, 0, flashes[^1].Time + .1f);
        if (art.HasBow) take.Show("right", [.. bow]);
        if (art.HasFace) take.Show("face", (0, "face_angry"), (flashes[^1].Time + .15f, "face"));
    }

    /// <summary>Makes the figure cast a spell in a pulsing light, with the weapon held high. Can be repeated during a long cast.</summary>
    public static void Chant(Take take, bool hasFace, string magic)
    {
        // The first and last keys of each movement are equal, so a repeated chant doesn't jump.
        var end = take.Length;
        var half = end / 2;
        take.Move("figure", (0, new(0, 3), Smooth), (half, new(0, 8), Smooth), (end, new(0, 3), Smooth));
        take.Scale("ground", (0, .92f, .92f, Smooth), (half, .8f, .8f, Smooth), (end, .92f, .92f, Smooth));
        take.Move("right", (0, new(2, 20), Smooth), (half, new(4, 25), Smooth), (end, new(2, 20), Smooth));
        take.Swing("right", (0, 4, Smooth), (half, -6, Smooth), (end, 4, Smooth));
        take.Move("left", (0, new(0, 16), Smooth), (half, new(4, 22), Smooth), (end, new(0, 16), Smooth));
        take.Turn("head", (0, -2, Smooth), (half, 2, Smooth), (end, -2, Smooth));
        take.Show("aura", (0, "aura"));
        take.Fade("aura", magic, (0, .25f, Even), (half, .5f, Even), (end, .25f, Even));
        take.Scale("aura", (0, 1, 1, Smooth), (half, 1.15f, 1.15f, Smooth), (end, 1, 1, Smooth));
        take.Hit(half);
        if (hasFace) take.Show("face", (0, "face_blink"));
    }

    /// <summary>Makes the figure run forward with the weapon pointing ahead.</summary>
    public static void Charge(Take take, Blow blow, bool hasFace)
    {
        // Run must come first, because the two calls below replace its timelines for the right
        // hand. Its other movements remain.
        Standing.Run(take, lean: 22, height: 8);
        take.Swing("right", (0, blow.Impact.Angle, Even), (take.Length, blow.Impact.Angle, Even));
        take.Move("right", (0, new(14, 2), Smooth), (take.Length / 2, new(18, 4), Smooth), (take.Length, new(14, 2), Smooth));
        take.Hit(take.Length / 2);
        if (hasFace) take.Show("face", (0, "face_angry"));
    }

    /// <summary>
    /// Strike reaches this stance when the magic lead-in ends, and leaves it at once for the first
    /// wind-up.
    /// </summary>
    private static Stance Raised => new(6, new(0, 24), new(2, 20), -6, new(0, 16));

    /// <summary>
    /// Splits each stance into one timeline per body part, all with the same times. The cape widens
    /// with the step: 10 units forward gives a scale of 1.08, and 10 units back gives .92.
    /// </summary>
    private static void Pose(Take take, List<(float Time, Stance Stance, Pace Pace)> poses)
    {
        take.Move("figure", [.. poses.Select(p => (p.Time, p.Stance.Step, p.Pace))]);
        // The ground follows the step but not the lift, so it stays below when the figure rises.
        take.Move("ground", [.. poses.Select(p => (p.Time, p.Stance.Step with { Up = 0 }, p.Pace))]);
        take.Swing("right", [.. poses.Select(p => (p.Time, p.Stance.Angle, p.Pace))]);
        take.Move("right", [.. poses.Select(p => (p.Time, p.Stance.Right, p.Pace))]);
        take.Move("left", [.. poses.Select(p => (p.Time, p.Stance.Left, p.Pace))]);
        take.Lean([.. poses.Select(p => (p.Time, p.Stance.Lean, p.Pace))]);
        // The cape moves slightly later than the body, so it still moves when the body has stopped.
        take.Scale("back", [(0, 1, 1, Smooth),
            .. poses.Skip(1).SkipLast(1).Select(p => (p.Time + .05f, 1 + p.Stance.Step.Forward * .008f, 1f, Smooth)), (take.Length, 1, 1, Smooth)]);
    }

    /// <summary>
    /// Squashes the figure at 60% of the way to the first hit, stretches it on impact, and settles
    /// .3 later. Later blows don't squash it again.
    /// </summary>
    private static void Squash(Take take, float start, float hit) => take.Scale("figure",
        (start, 1, 1, Smooth), (start + (hit - start) * .6f, 1.07f, .92f, Fast), (hit, .95f, 1.06f, Soft),
        (hit + .1f, 1.03f, .97f, Smooth), (hit + .3f, 1, 1, Smooth));

    private static void Flash(Take take, List<(float Time, Blow Blow)> flashes)
    {
        const float Seen = .2f;
        // The picture appears .03 before the hit and is removed .2 after it. Hits must be more
        // than .23 apart, or the keys of two flashes would overlap.
        take.Show("flash", [(0, null), .. flashes.SelectMany(f => ((float, string?)[])[(f.Time - .03f, f.Blow.Flash), (f.Time + Seen, null)])]);
        // Jump keeps the flash at zero alpha until the next one starts, instead of fading it in
        // between the hits.
        take.Fade("flash", "FFFFFF", [.. flashes.SelectMany(f => ((float, float, Pace)[])[(f.Time - .03f, 1, Even), (f.Time + Seen, 0, Jump)])]);
        take.Scale("flash", [.. flashes.SelectMany(f =>
        {
            var size = f.Blow.FlashSize;
            return ((float, float, float, Pace)[])[(f.Time - .03f, size * .6f, size * .6f, Soft), (f.Time + Seen, size * 1.15f, size * 1.15f, Jump)];
        })]);
    }

    private static void Glow(Take take, string magic, float from, float to)
    {
        // Limited to the length of the take, because a later key would make the whole animation
        // longer.
        var gone = Math.Min(to + .3f, take.Length);
        take.Show("aura", (from, "aura"), (gone, null));
        take.Fade("aura", magic, (from, 0, Even), (from + .25f, .45f, Even), (to, .55f, Even), (gone, 0, Even));
        take.Scale("aura", (from, .5f, .5f, Soft), (from + .25f, 1, 1, Smooth), (to, 1.15f, 1.15f, Soft), (gone, 1.5f, 1.5f, Even));
    }
}
