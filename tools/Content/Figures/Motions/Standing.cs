/*
 * Writes the keyframes for resting, running, cheering, sighing, being thrown and dying. Each
 * method works alone on the Take that it receives, and scales its key times to the length of the
 * take, except for the fall in Death and the blink in Idle, which use fixed times. In all of them
 * but Death, the last key of each timeline repeats the first, so the animation can loop without a
 * jump. The flags for the face prevent keys for a face that the figure doesn't have.
 */
using static Karvex.Tools.Content.Figures.Motions.Pace;

namespace Karvex.Tools.Content.Figures.Motions;

/// <summary>The animations of a figure that isn't attacking.</summary>
public static class Standing
{
    /// <summary>Makes the figure breathe, blink and look around. The head and the hands move slightly later than the body.</summary>
    public static void Idle(Take take, bool canBlink)
    {
        var end = take.Length;
        var half = end / 2;
        // The body is at its highest at 50% of the take. The right hand follows at 60%, the head
        // at 62.5% and the left hand at 65%.
        take.Scale("body", (0, 1, 1, Smooth), (half, 1.015f, 1.03f, Smooth), (end, 1, 1, Smooth));
        take.Move("head", (0, new(0, 0), Smooth), (half * .25f, new(0, -.6f), Smooth),
            (half * 1.25f, new(0, 1.6f), Smooth), (end, new(0, 0), Smooth));
        take.Turn("head", (0, 0, Smooth), (end * .3f, 1.6f, Smooth), (end * .75f, -1.6f, Smooth), (end, 0, Smooth));
        take.Move("right", (0, new(0, 0), Smooth), (half * 1.2f, new(0, 2.2f), Smooth), (end, new(0, 0), Smooth));
        take.Swing("right", (0, 0, Smooth), (half * 1.2f, 3, Smooth), (end, 0, Smooth));
        // The left hand starts at .5 because it is still sinking from the previous breath. It
        // reaches its lowest point at 15% of the take.
        take.Move("left", (0, new(0, .5f), Smooth), (half * .3f, new(0, 0), Smooth), (half * 1.3f, new(0, 2.4f), Smooth), (end, new(0, .5f), Smooth));
        take.Scale("back", (0, 1, 1, Smooth), (half * .9f, 1.05f, 1, Smooth), (end, 1, 1, Smooth));
        // The blink lasts .12 whatever the length. In a take of length 2, the eyes are closed from
        // 1.44 to 1.56.
        if (canBlink) take.Show("face", (0, "face"), (end * .72f, "face_blink"), (end * .72f + .12f, "face"));
    }

    /// <summary>Makes the figure run with one hop per cycle. It is squashed on the ground, and stretched when it takes off and lands.</summary>
    public static void Run(Take take, float lean = 10, float height = 15)
    {
        var end = take.Length;
        // With a length of .5, the figure takes off at .09, is highest at .26 and lands at .43. It
        // is on the ground for the remaining 32% of the cycle.
        float off = end * .18f, top = end * .52f, land = end * .86f;
        // Soft slows the rise towards the top and Fast speeds up the fall, as gravity would. The
        // equal keys at both ends hold the figure on the ground.
        take.Move("figure", (0, Reach.None, Even), (off, Reach.None, Soft), (top, new(0, height), Fast),
            (land, Reach.None, Even), (end, Reach.None, Even));
        take.Scale("figure", (0, 1.1f, .88f, Smooth), (off, .94f, 1.09f, Smooth), (top, 1, 1, Smooth),
            (land, .96f, 1.05f, Fast), (end, 1.1f, .88f, Smooth));
        // The ground shrinks while the figure is in the air, and is back to full size when the
        // cycle ends.
        take.Scale("ground", (0, 1, 1, Smooth), (top, .72f, .72f, Smooth), (end, 1, 1, Smooth));
        // The lean varies by 20% around the given value: the default of 10 goes from 8 to 12 and
        // back. From the front or back this moves the head, so another head movement would replace
        // it.
        take.Lean((0, lean * .8f, Smooth), (top, lean * 1.2f, Smooth), (end, lean * .8f, Smooth));
        // The hands move in opposite directions: the right one goes forward while the left one
        // goes back.
        take.Move("right", (0, new(-4, -2), Smooth), (top, new(4, 5), Smooth), (end, new(-4, -2), Smooth));
        take.Swing("right", (0, 8, Smooth), (top, -8, Smooth), (end, 8, Smooth));
        take.Move("left", (0, new(4, -2), Smooth), (top, new(-4, 6), Smooth), (end, new(4, -2), Smooth));
        take.Scale("back", (0, 1, .95f, Smooth), (top, 1.12f, 1.04f, Smooth), (end, 1, .95f, Smooth));
    }

    /// <summary>Makes the figure hop on the spot, twice high and once low, with both hands in the air.</summary>
    public static void Cheer(Take take, bool hasFace)
    {
        var hop = take.Length / 3;
        var ways = new List<(float, Reach, Pace)>();
        var shapes = new List<(float, float, float, Pace)>();
        for (var i = 0; i < 3; i++)
        {
            // Each hop takes a third of the length. With a length of 1.5, the second hop starts at
            // .5, takes off at .58, peaks at .76 and lands at .94.
            var (start, height) = (hop * i, i == 2 ? 10 : 24);
            ways.AddRange([(start, Reach.None, Even), (start + hop * .16f, Reach.None, Soft), (start + hop * .52f, new(0, height), Fast),
                (start + hop * .88f, Reach.None, Even)]);
            shapes.AddRange([(start, 1.1f, .87f, Smooth), (start + hop * .2f, .94f, 1.08f, Smooth), (start + hop * .52f, 1, 1, Smooth),
                (start + hop * .88f, .97f, 1.04f, Fast)]);
        }

        // The loop adds only the start of each hop, so the end of the third needs its own key. It
        // matches the first key.
        take.Move("figure", [.. ways, (take.Length, Reach.None, Even)]);
        take.Scale("figure", [.. shapes, (take.Length, 1.1f, .87f, Smooth)]);
        take.Scale("ground", (0, 1, 1, Smooth), (hop * .5f, .7f, .7f, Smooth), (hop, 1, 1, Smooth), (hop * 1.5f, .7f, .7f, Smooth),
            (hop * 2, 1, 1, Smooth), (hop * 2.5f, .85f, .85f, Smooth), (take.Length, 1, 1, Smooth));
        // The hands rise only in the two high hops. During the low one they sink slowly back to
        // where they started.
        take.Move("right", (0, new(2, 18), Smooth), (hop * .5f, new(2, 32), Smooth), (hop, new(2, 18), Smooth), (hop * 1.5f, new(2, 32), Smooth),
            (take.Length, new(2, 18), Smooth));
        take.Swing("right", (0, 10, Smooth), (hop * .5f, -12, Smooth), (hop, 10, Smooth), (hop * 1.5f, -12, Smooth), (take.Length, 10, Smooth));
        take.Move("left", (0, new(0, 20), Smooth), (hop * .5f, new(0, 34), Smooth), (hop, new(0, 20), Smooth), (hop * 1.5f, new(0, 34), Smooth),
            (take.Length, new(0, 20), Smooth));
        take.Scale("back", (0, 1, .94f, Smooth), (hop * .5f, 1.08f, 1.06f, Smooth), (hop, 1, .94f, Smooth), (hop * 1.5f, 1.08f, 1.06f, Smooth),
            (take.Length, 1, .94f, Smooth));
        // The eyes are closed with joy at the top of both high hops.
        if (hasFace) take.Show("face", (0, "face"), (hop * .35f, "face_blink"), (hop * .8f, "face"), (hop * 1.35f, "face_blink"), (hop * 1.8f, "face"));
    }

    /// <summary>Makes the figure sigh, with its head lowered, its eyes closed and its weapon drooping.</summary>
    public static void Sigh(Take take, bool hasFace)
    {
        // Breathing in takes 35% of the take and breathing out the other 65%, which makes the sigh
        // heavy. Both ends of the loop are the lowest point.
        var (breath, end) = (take.Length * .35f, take.Length);
        take.Scale("body", (0, 1.03f, .93f, Smooth), (breath, 1, .98f, Smooth), (end, 1.03f, .93f, Smooth));
        take.Move("head", (0, new(10, -4), Smooth), (breath, new(6, -1), Smooth), (end, new(10, -4), Smooth));
        take.Turn("head", (0, 9, Smooth), (breath, 6, Smooth), (end, 9, Smooth));
        take.Move("right", (0, new(0, -8), Smooth), (breath, new(0, -4), Smooth), (end, new(0, -8), Smooth));
        // Swing reduces negative angles to 78%, so -26 becomes about -20.3 degrees from the side.
        take.Swing("right", (0, -26, Smooth), (breath, -22, Smooth), (end, -26, Smooth));
        take.Move("left", (0, new(0, -8), Smooth), (breath, new(0, -4), Smooth), (end, new(0, -8), Smooth));
        take.Scale("back", (0, 1, .95f, Smooth), (breath, 1, 1, Smooth), (end, 1, .95f, Smooth));
        if (hasFace) take.Show("face", (0, "face_blink"));
    }

    /// <summary>Makes the figure look hurt and flail its hands while it flies through the air. The battle moves and turns the figure.</summary>
    public static void Thrown(Take take, bool hasFace)
    {
        // The figure bone gets no keys here, so this animation doesn't compete with the movement
        // that the battle applies.
        var end = take.Length;
        var half = end / 2;
        // The hands flail in turn: the right one is high at both ends, and the left one is high in
        // the middle.
        take.Move("right", (0, new(-8, 26), Smooth), (half, new(10, 8), Smooth), (end, new(-8, 26), Smooth));
        take.Swing("right", (0, 50, Smooth), (half, -40, Smooth), (end, 50, Smooth));
        take.Move("left", (0, new(8, 6), Smooth), (half, new(-8, 28), Smooth), (end, new(8, 6), Smooth));
        take.Turn("head", (0, -7, Smooth), (half, 7, Smooth), (end, -7, Smooth));
        take.Scale("back", (0, 1.1f, 1, Smooth), (half, .95f, 1.08f, Smooth), (end, 1.1f, 1, Smooth));
        if (hasFace) take.Show("face", (0, "face_hurt"));
    }

    /// <summary>Makes the figure wobble, fall over, bounce once and disappear.</summary>
    public static void Death(Take take, IEnumerable<string> slots, bool hasFace)
    {
        // The fall uses fixed times up to .78, so the take must be longer than that to keep the
        // keys in order. Any extra length only slows the fade.
        var end = take.Length;
        // The figure tips back 9 degrees, falls to 88 at .56, bounces up to 79 and lies still from
        // .76. Turn is used instead of Lean so that it falls over in every view.
        take.Turn("figure", (0, 0, Soft), (.12f, -9, Smooth), (.26f, 12, Fast), (.56f, 88, Soft),
            (.66f, 79, Fast), (.76f, 88, Even), (end, 88, Even));
        // The lift peaks at 27 in the bounce, at the same moment as the turn goes back to 79
        // degrees. Keep both sets of times equal.
        take.Move("figure", (0, Reach.None, Smooth), (.26f, new(0, 5), Fast), (.56f, new(0, 22), Soft),
            (.66f, new(0, 27), Fast), (.76f, new(0, 22), Even), (end, new(0, 22), Even));
        take.Swing("right", (0, 0, Soft), (.26f, 40, Fast), (.6f, -50, Smooth), (end, -40, Smooth));
        take.Scale("ground", (0, 1, 1, Smooth), (.56f, 1.3f, 1, Smooth), (end, 1.3f, 1, Smooth));
        if (hasFace) take.Show("face", (0, "face_hurt"));
        // White leaves the colours unchanged, so only the alpha falls. Each slot needs its own
        // fade, and one left out of the list would stay visible.
        foreach (var slot in slots) take.Fade(slot, "FFFFFF", (0, 1, Even), (.78f, 1, Even), (end, 0, Even));
    }
}
