/*
 * Repeats a small duel for one figure. Live is the main routine: it runs in, attacks, waits until
 * the health is used up, dies and starts over. The attack animation's event calls Strike, which
 * hurts the foe at once or through a flying shot, and the foe's Suffer lowers the health that its
 * own Live waits for. Role, Team and Overlay must be set before OnCreate, and Foe before the first
 * strike.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Battle.Projectiles;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Desktop.Gallery;

/// <summary>Hops to its cell, strikes at its foe, falls and comes back.</summary>
internal sealed class SampleFighter : Component, IStep
{
    private const string Widgets = "Assets/Prefabs/UI/Gallery/", Battle = "Assets/Prefabs/Battle/";
    private static readonly Vector3 Chest = new(0, 0.55f, 0);
    private readonly SpineAnimController figure = new();
    private SceneObject bar = null!;
    private Image health = null!, mana = null!;

    public SampleRole Role { get; set; } = null!;
    public TeamType Team { get; set; }
    public SampleFighter Foe { get; set; } = null!;

    /// <summary>Holds bars and numbers, in hundredths of a cell.</summary>
    public SceneObject Overlay { get; set; } = null!;

    private Vector3 Ahead => new(Team == TeamType.Blue ? 1 : -1, 0, 0);

    /// <summary>
    /// Column 3 and row 3 give (-3.5, -0.4).
    /// </summary>
    private Vector3 Place => new(Role.Column - 6.5f, Role.Row - 3.4f, 0);

    protected override void OnCreate()
    {
        figure.SetSkeletonAnimation(ResourceLoader.LoadCharacterAllSkeleton(Role.Figure, Object));
        figure.AnimationInfo!.ShowTeam(Team);
        figure.SetAnimationEvent(_ => { }, _ => { }, _ => Strike());
        bar = World.Service<Templates>().Create(Widgets + "UnitBar.prefab", Overlay)!;
        health = bar.Find(Team == TeamType.Blue ? "ally" : "enemy")!.GetComponent<Image>()!;
        mana = bar.Find("mana")!.GetComponent<Image>()!;
        health.Object.IsActive = true;
        // With two stars, the first two of the three children are shown.
        for (var i = 0; i < 3; i++) bar.Find("stars")!.Children[i].IsActive = i < Role.Stars;
        StartRoutine(Live());
    }

    public void Step()
    {
        // Figures further down get a higher order and so cover those behind them: y = -1.4 gives
        // 140, y = 1.6 gives -160.
        figure.SetSortOrder((int)(-100 * Object.LocalPosition.Y));
        // The overlay counts in hundredths of a cell, hence the factor 100. The bar floats 1.7
        // cells above the figure's position.
        bar.LocalPosition = (Object.LocalPosition + new Vector3(0, 1.7f, 0)) * 100;
    }

    private IEnumerator<Wait> Live()
    {
        while (true)
        {
            health.FillAmount = 1;
            bar.IsActive = true;
            figure.ChangeAnim(Ahead, "run");
            // Starts two cells behind the place and covers two cells per second, so the run takes
            // one second.
            for (var way = 2f; way > 0; way -= World.Clock.Delta * 2)
            {
                Object.LocalPosition = Place - Ahead * way;
                yield return Wait.Frame;
            }

            // The loop stops just short of the place, so the exact position is set here.
            Object.LocalPosition = Place;
            figure.ChangeAnim(Ahead, "idle");
            // The random pause keeps the fighters from striking in step.
            yield return Wait.Seconds(World.Looks.Range(0.1f, 1.1f));
            figure.ChangeAnim(Ahead, "attack");
            yield return Wait.Until(() => health.FillAmount <= 0);
            bar.IsActive = false;
            figure.ChangeAnim(Ahead, "death");
            Show("VisualEffect/Effect_Unit_Death", Chest);
            yield return Wait.Seconds(1);
        }
    }

    private void Strike()
    {
        // The bar only counts strikes: it fills in four, and the fifth empties it. Nothing else
        // depends on it.
        mana.FillAmount = mana.FillAmount < 1 ? mana.FillAmount + 0.25f : 0;
        if (Role.Shot == null) Foe.Suffer(Role.Hit);
        else StartRoutine(Shoot());
    }

    private IEnumerator<Wait> Shoot()
    {
        var shot = Show("Projectile/" + Role.Shot, Chest + Ahead * 0.5f);
        // The loop below moves the shot, so the projectile's own behaviour is switched off.
        shot.GetComponent<Projectile>()!.Enabled = false;
        // The path is fixed at launch, so the shot does not follow a foe that moves.
        var way = Foe.Object.LocalPosition - Object.LocalPosition;
        shot.LocalRotation = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI) + 90;
        // Flies 12 cells per second, beginning where the shot was placed. Show destroys its object
        // after one second, so the path must stay below about 12 cells. Seven cells take (7 - 0.5)
        // / 12, or 0.54 seconds.
        for (var flown = 0.5f; flown < way.Length(); flown += World.Clock.Delta * 12)
        {
            shot.LocalPosition = Chest + Vector3.Normalize(way) * flown;
            yield return Wait.Frame;
        }

        shot.Destroy();
        Foe.Suffer(Role.Hit);
    }

    private void Suffer(string effect)
    {
        // A shot can arrive after the fighter has fallen, and must not hurt it again.
        if (health.FillAmount <= 0) return;
        var damage = World.Looks.Below(60, 320);
        // More stars make a fighter tougher: 150 damage takes 0.1 of the bar with one star (150 /
        // 1500), but only 0.056 with three (150 / 2700).
        health.FillAmount -= damage / (900f + 600 * Role.Stars);
        Show("VisualEffect/" + effect, Chest);
        var number = World.Service<Templates>().Create(Widgets + "DamageNumber.prefab", Overlay)!;
        number.LocalPosition = (Object.LocalPosition + new Vector3(0, 1.45f, 0)) * 100;
        var text = number.Find("text")!.GetComponent<Label>()!;
        (text.Text, text.Color) = ($"{damage}", Color.Parse(damage > 240 ? "#FFD75E" : "#FFFFFF"));
        number.Destroy(0.75f);
    }

    private SceneObject Show(string name, Vector3 place)
    {
        var shown = World.Service<Templates>().Create(Battle + name + ".prefab", Object)!;
        shown.GetComponent<VisualEffect>()?.Play();
        shown.LocalPosition = place;
        shown.Destroy(1);
        return shown;
    }
}
