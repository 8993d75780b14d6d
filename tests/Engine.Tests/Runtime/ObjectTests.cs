namespace Engine.Tests;

public class ObjectTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f });

    public ObjectTests() => Probe.Seen.Clear();

    [Fact]
    public void CreationRunsAtOnceUnderAHiddenParentToo()
    {
        var parent = new SceneObject("parent") { IsActive = false };
        new SceneObject("child", parent).AddComponent<Probe>();
        Assert.Equal(["create"], Probe.Seen);
        world.Step(0);
        parent.IsActive = true;
        parent.IsActive = false;
        Assert.Equal(["create", "enabled", "disabled"], Probe.Seen);
    }

    [Fact]
    public void LookupsGoInTreeOrderWithOrWithoutHiddenOnes()
    {
        var root = new SceneObject("root");
        var branch = new SceneObject("branch", root) { IsActive = false };
        foreach (var (name, parent) in new[] { ("deep", branch), ("last", root), ("dead", root) })
            new SceneObject(name, parent).AddComponent<Probe>();
        root.Find("dead")!.Destroy();
        Assert.Equal("last", root.GetComponentInChildren<Probe>()!.Object.Name);
        Assert.Equal(["deep", "last"], root.GetComponentsInChildren<Probe>(includeHidden: true).Select(p => p.Object.Name));
        Assert.Equal("deep", world.Scenes.FindComponent<Probe>(includeHidden: true)!.Object.Name);
    }

    [Fact]
    public void ACopyBearsItsTemplatesName()
    {
        var source = new SceneObject("spark") { Tag = "Projectile", Position = new(1, 2, 0) };
        var copy = source.Clone(new SceneObject("pool"));
        Assert.Equal(("spark", "Projectile"), (copy.Name, copy.Tag));
    }

    [Fact]
    public void WhoeverIsDestroyedAgainByItsOwnCallbackEndsOnce()
    {
        var thing = new SceneObject("thing");
        thing.AddComponent<Probe>();
        thing.AddComponent<Stubborn>();
        new SceneObject("child", thing).AddComponent<Stubborn>();
        thing.Destroy();
        world.Step(0);
        Assert.Single(Probe.Seen, "destroy");
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 4)]
    public void ADelayedEndCountsGameTimeOrUnscaledTime(bool unscaled, int endsIn)
    {
        var thing = new SceneObject("thing");
        world.Clock.TimeScale = 2;
        thing.Destroy(0.4f, unscaled);
        for (var i = 1; i < endsIn; i++) world.Step(0);
        Assert.True(thing.Exists());
        world.Step(0);
        Assert.False(thing.Exists());
    }

    [Fact]
    public void AFaultyCallbackIsReportedAndTheFrameGoesOn()
    {
        using var errors = new LogEntries();
        new SceneObject("bad").AddComponent<Faulty>();
        new SceneObject("good").AddComponent<Probe>();
        world.Step(0);
        Assert.Contains("late", Probe.Seen);
        Assert.StartsWith("bad: Faulty.Step failed", Assert.Single(errors));
    }

    private sealed class Stubborn : Component
    {
        protected internal override void OnDisabled() => Object.Destroy();
    }

    private sealed class Faulty : Component, IStep
    {
        public void Step() => throw new InvalidOperationException("broken");
    }
}
