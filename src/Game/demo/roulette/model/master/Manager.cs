using Brenmoor.System;

namespace Brenmoor.Roulette.Model.Master;

/// <summary>What the maker of the game has laid down.</summary>
public sealed class Manager : MBSingleton<Manager>
{
    public Wedges wedges = new();

    protected override void OnCreate() => CheckInstance();
}
