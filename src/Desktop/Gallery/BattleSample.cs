using Engine;
using Karvex.Battle;

namespace Karvex.Desktop.Gallery;

/// <summary>Eight heroes and eight foes go through the motions of a battle without an end, so that its looks can be judged.
/// Nobody decides anything here.</summary>
internal sealed class BattleSample : Component
{
    /// <summary>Whoever stands on one line of this list fights the one behind it.</summary>
    private static readonly (SampleRole Hero, SampleRole Foe)[] Pairs =
    [
        (new("hero_05", 5, 4, 3), new("monster_04", 6, 4, 1)),
        (new("hero_01", 6, 2, 2), new("boss_01", 7, 2, 3)),
        (new("hero_08", 8, 0, 1), new("monster_03", 9, 0, 1)),
        (new("hero_03", 4, 1, 1), new("monster_07", 5, 1, 2)),
        (new("hero_16", 2, 3, 2, "Projectile_Bolt", "Effect_Hit_Magic"), new("monster_05", 10, 3, 1, "Projectile_Disc")),
        (new("hero_12", 1, 0, 1, "Projectile_Arrow", "Effect_Hit_Shot"), new("monster_02", 11, 1, 1, "Projectile_Orb", "Effect_Hit_Magic")),
        (new("hero_17", 0, 2, 1, "Projectile_Bolt", "Effect_Hit_Magic"), new("monster_08", 12, 4, 2, "Projectile_Spear", "Effect_Hit_Shot")),
        (new("hero_13", 3, 5, 2, "Projectile_Crossbow", "Effect_Hit_Shot"), new("monster_06", 9, 5, 1, "Projectile_Orb", "Effect_Hit_Magic")),
    ];

    protected override void OnCreate()
    {
        foreach (var (hero, foe) in Pairs)
        {
            var (left, right) = (Add(hero, TeamType.Blue), Add(foe, TeamType.Red));
            (left.Foe, right.Foe) = (right, left);
        }
    }

    private SampleFighter Add(SampleRole role, TeamType team) =>
        new SceneObject(role.Figure, Object.Find("board")).AddComponent<SampleFighter>(one => (one.Role, one.Team, one.Overlay) = (role, team, Object.Find("overlay")!));
}

/// <param name="Column">Of the cell that it fights on; row 0 is the lowest.</param>
/// <param name="Shot">What it throws, if anything.</param>
internal sealed record SampleRole(string Figure, int Column, int Row, int Stars, string? Shot = null, string Hit = "Effect_Hit_Blade");
