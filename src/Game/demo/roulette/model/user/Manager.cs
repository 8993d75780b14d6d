using Brenmoor.System;

namespace Brenmoor.Roulette.Model.User;

/// <summary>The player's data, which lasts until the program ends.</summary>
public sealed class Manager : Singleton<Manager>
{
    public Player player = new();

    public static void Create() => new Manager().CheckInstance();
}
