using Brenmoor.System;

namespace Brenmoor.Roulette.Model.Master;

/// <summary>The static data of the game: the prizes on the wheel.</summary>
public sealed class Manager : MBSingleton<Manager>
{
    public Wedges wedges = new();

    protected override void OnCreate() => CheckInstance();
}
