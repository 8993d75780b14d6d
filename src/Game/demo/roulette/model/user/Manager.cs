using Brenmoor.System;

namespace Brenmoor.Roulette.Model.User;

/// <summary>What the player has; it lasts as long as the program runs.</summary>
public sealed class Manager : Singleton<Manager>
{
    public Player player = new();

    public static void Create() => new Manager().CheckInstance();
}
