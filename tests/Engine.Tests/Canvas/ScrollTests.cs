using System.Numerics;
using Engine.UI;

namespace Engine.Tests.Canvas;

public class ScrollTests
{
    /// <summary>The cases: the finger is lifted while it moves, or after it has stopped.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_flick_scrolls_a_list_the_same_distance_at_any_frame_rate(int sixthsOfRest)
    {
        var way = new Thrower(60).Throw(sixthsOfRest);
        Assert.All(way, static step => Assert.True(step > 10));
        foreach (var rate in new[] { 30, 144 })
            Assert.All(new Thrower(rate).Throw(sixthsOfRest).Zip(way), static step => Assert.Equal(1, step.First / step.Second, 0.02f));
    }

    private sealed class Thrower(int frameRate) : CanvasFixture(1f / frameRate)
    {
        /// <summary>
        /// Drags the list for half a second, holds it still for <paramref name="rest"/> sixths of a second, and releases it. Returns the distances
        /// that the list moves in each of the next three sixths of a second.
        /// </summary>
        public List<float> Throw(int rest)
        {
            const float Speed = 900; // Pixels per second.
            var list = Add<TouchArea>("list", 500, 500, 300, 500).Object.AddComponent<Scroll>();
            list.Content = Add<Image>("content", 0, 0, 300, 9000, list.Object).Rect;
            var (sixth, hand) = (frameRate / 6, new Vector2(500, 300));
            Input.TouchDown(hand);
            Step();
            for (var frame = 0; frame < 3 * sixth; frame++)
            {
                Input.TouchMove(hand += new Vector2(0, Speed / frameRate));
                Step();
            }

            Step(rest * sixth);
            Input.TouchUp(hand);
            List<float> ways = [];
            for (var part = 0; part < 3; part++)
            {
                var before = list.Offset.Y;
                Step(sixth);
                ways.Add(list.Offset.Y - before);
            }

            return ways;
        }
    }
}
