/*
 * Checks when colliders report that they begin or cease to touch, and what overlap queries find.
 * Unit creates objects that listen and log, and Ball creates the silent objects that they meet.
 * Each world step compares the positions set by the test, and the log then shows entries such as
 * "near+shot" for a beginning contact and "near-shot" for an ended one.
 */
using System.Numerics;

namespace Engine.Tests;

public class ContactTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });

    [Fact]
    public void A_fast_projectile_hits_every_unit_in_its_path_beginning_with_the_nearest()
    {
        var log = new List<string>();
        // The far unit is created first, so the expected order can't simply be the order of
        // creation.
        Unit("far", 6, log);
        Unit("near", 3, log);
        var shot = Ball("shot", 0);
        // Gives the shot a known starting point. The jump from 0 to 9 then passes both units
        // within one step.
        world.Step(0);
        shot.Position = new(9, 0, 0);
        world.Step(0);
        Assert.Equal(["near+shot", "far+shot"], log);
        world.Step(0);
        // The shot is beyond both units now, so two leave entries have joined the two enter
        // entries.
        Assert.Equal(4, log.Count);
    }

    [Fact]
    public void A_collider_that_slowly_passes_through_a_unit_reports_only_one_contact()
    {
        var log = new List<string>();
        Unit("unit", 0, log);
        var shot = Ball("shot", -3);
        for (; shot.Position.X < 3; shot.Position += new Vector3(0.6f, 0, 0)) world.Step(0);
        Assert.Equal(["unit+shot", "unit-shot"], log);
    }

    [Fact]
    public void Hiding_a_collider_immediately_ends_its_contacts()
    {
        var log = new List<string>();
        Unit("unit", 0, log);
        var aura = Ball("aura", 0.2f);
        // A second collider on the same object must not cause a second entry.
        aura.AddComponent<CircleCollider>();
        world.Step(0);
        Assert.Equal(["unit+aura"], log);
        aura.IsActive = false;
        // No step comes before this check, so the contact has to end while IsActive is being set.
        // Destroy must do the same further below.
        Assert.Equal(["unit+aura", "unit-aura"], log);
        aura.IsActive = true;
        world.Step(0);
        Assert.Equal(3, log.Count);
        aura.Destroy();
        Assert.Equal(4, log.Count);
    }

    /// <summary>A projectile that hits may return to its pool and be fired again in the same frame from another position.</summary>
    [Fact]
    public void A_collider_that_is_moved_while_briefly_inactive_loses_its_old_contacts()
    {
        var log = new List<string>();
        var shot = Ball("shot", 0);
        var (near, far) = (Unit("near", -0.3f, log), Unit("far", 0.3f, log));
        // Runs in the middle of the contact report. The shot starts in reach of both units but is
        // at 5 afterwards, so "far" must not report it until it is moved there as well.
        near.GetComponent<Ears>()!.Entered = () =>
        {
            (shot.IsActive, shot.Position) = (false, new(5, 0, 0));
            shot.IsActive = true;
        };
        world.Step(0);
        Assert.Equal(["near+shot", "near-shot"], log);
        far.Position = new(5, 0, 0);
        world.Step(0);
        Assert.Equal("far+shot", log[^1]);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1 << Layers.Character, false)]
    [InlineData(1 << Layers.Default, true)]
    public void A_collider_can_be_limited_to_contacts_with_certain_layers(int included, bool touches)
    {
        var log = new List<string>();
        Unit("unit", 0, log);
        // The unit is on the default layer. A mask of 0 means no limit, so it touches, while a
        // mask of only the character layer excludes the unit.
        Ball("shot", 0).GetComponent<Collider>()!.IncludeLayers = included;
        world.Step(0);
        Assert.Equal(touches, log.Count == 1);
    }

    [Fact]
    public void Boxes_of_a_composite_collider_count_as_one_shape()
    {
        var log = new List<string>();
        var unit = Unit("unit", 0, log);
        var field = new SceneObject("field");
        foreach (var x in new[] { 0, 1 })
            new SceneObject("box", field) { LocalPosition = new(x, 0, 0) }.AddComponent<BoxCollider>(b => b.IsPartOfComposite = true);
        field.AddComponent<CompositeCollider>();
        // Moves the unit across the seam between the two boxes, where separate shapes would cause
        // additional entries.
        for (var x = 0f; x < 3; x += 0.1f)
        {
            unit.Position = new(x, 0, 0);
            world.Step(0);
        }

        Assert.Equal(["unit+field", "unit-field"], log);
    }

    [Theory]
    [InlineData(0, 0.9f, false)]
    [InlineData(45, 0.9f, true)]
    public void Overlap_queries_take_the_rotation_of_boxes_into_account(float angle, float distance, bool hit)
    {
        // The centre is at 0.9 + 0.3 = 1.2, and the query circle ends at 0.6. With sides of 1, a
        // straight box would begin at 0.7, but a corner turned towards the circle would reach
        // about 0.49.
        var box = new SceneObject("box") { Position = new(distance + 0.3f, 0, 0), Layer = Layers.Character };
        box.AddComponent<BoxCollider>(b => b.Angle = angle);
        var found = new List<Collider>();
        world.Service<ContactSystem>().OverlapCircle(Vector2.Zero, 0.6f, 1 << Layers.Character, found);
        Assert.Equal(hit, found.Count == 1);
        // Asks for another layer, so nothing is added, and the earlier result must remain in the
        // list.
        world.Service<ContactSystem>().OverlapBox(new(1.2f, 0), new(0.1f, 0.1f), 0, 1 << Layers.UI, found);
        Assert.Equal(hit ? 1 : 0, found.Count);
    }

    private static SceneObject Unit(string name, float x, List<string> log)
    {
        var unit = new SceneObject(name) { Position = new(x, 0, 0) };
        unit.AddComponent<Ears>(e => e.Log = log);
        // The unit's half width of 0.2 and the ball's radius of 0.2 make them touch at distances
        // up to 0.4.
        unit.AddComponent<BoxCollider>(b => (b.Reports, b.Size) = (true, new(0.4f, 0.4f)));
        return unit;
    }

    private static SceneObject Ball(string name, float x)
    {
        var ball = new SceneObject(name) { Position = new(x, 0, 0) };
        ball.AddComponent<CircleCollider>(c => c.Radius = 0.2f);
        return ball;
    }

    private sealed class Ears : Component, IContactListener
    {
        public List<string> Log = [];
        public Action? Entered;

        public void OnContactEnter(Collider other)
        {
            Log.Add($"{Object.Name}+{other.Object.Name}");
            // Comes after logging, so the entry precedes any that the callback causes.
            Entered?.Invoke();
        }

        public void OnContactLeave(Collider other) => Log.Add($"{Object.Name}-{other.Object.Name}");
    }
}
