/*
 * Tests attach this component and compare its static list with an expected sequence, so they must
 * clear the list first.
 */
namespace Engine.Tests;

/// <summary>A component that records its callbacks in the order of their calls.</summary>
internal sealed class Probe : Component, IStep, ILateStep
{
    public static readonly List<string> Seen = [];

    protected internal override void OnCreate() => Seen.Add("create");
    protected internal override void OnEnabled() => Seen.Add("enabled");
    protected internal override void OnDisabled() => Seen.Add("disabled");
    protected internal override void OnStart() => Seen.Add("start");
    protected internal override void OnDestroy() => Seen.Add("destroy");
    public void Step() => Seen.Add("step");
    public void LateStep() => Seen.Add("late");
    /// <summary>
    /// Nothing calls this directly: a test passes its name as text to CallLater, so renaming it
    /// breaks that test.
    /// </summary>
    private void Later() => Seen.Add("later");

    public IEnumerator<Wait> Run()
    {
        Seen.Add("run 1");
        yield return Wait.Frame;
        Seen.Add("run 2");
        yield return Wait.EndOfFrame;
        Seen.Add("run end");
    }
}
