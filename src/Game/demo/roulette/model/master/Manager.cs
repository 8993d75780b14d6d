using Brenmoor.System;

namespace Brenmoor.Roulette.Model.Master;

/// <summary>The fixed data of the game, which are the prizes on the wheel.</summary>
public sealed class Manager : MBSingleton<Manager>
{
    public Wedges wedges = new();

    protected override void OnCreate() => CheckInstance();
}
