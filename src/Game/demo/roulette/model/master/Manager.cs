using Brenmoor.System;

namespace Brenmoor.Roulette.Model.Master;

/// <summary>Holds the static data of the wheel of fortune demo, which is the list of prizes on the wheel.</summary>
public sealed class Manager : MBSingleton<Manager>
{
    public Wedges wedges = new();

    protected override void OnCreate() => CheckInstance();
}
