using Brenmoor.System;

namespace Brenmoor.Roulette.Model.User;

/// <summary>Holds the player's data in memory. Nothing is saved when the program ends.</summary>
public sealed class Manager : Singleton<Manager>
{
    public Player player = new();

    public static void Create() => new Manager().CheckInstance();
}
