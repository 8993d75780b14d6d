using Brenmoor.System;

namespace Brenmoor.Roulette.Model.Master;

/// <summary>The data defined by the game's makers.</summary>
public sealed class Manager : MBSingleton<Manager>
{
    public Wedges wedges = new();

    protected override void OnCreate() => CheckInstance();
}
