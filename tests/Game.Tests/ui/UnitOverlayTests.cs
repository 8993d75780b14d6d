/*
 * Creates HP bars, damage numbers and skill notices from their templates on a plain canvas, and
 * checks what they show and where. The constructor connects the templates and loads the tables
 * before Create is used. HP bars are advanced by calling LateStep directly, while numbers and
 * notices run with the frames of the world. The battle state is set on the shared
 * BattleMapManager, and a bar takes it into account at its next LateStep. One test needs no
 * objects and checks the height calculation of BattlePlayer alone.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Tests.UI;

/// <summary>Checks HP bars, damage numbers and skill notices above the board, using their real templates.</summary>
public class UnitOverlayTests
{
    /// <summary>The width of a board cell on the canvas.</summary>
    private const float BattleCell = 108;

    /// <summary>
    /// The fixed seed and step make the runs repeatable.
    /// </summary>
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, Seed = 1 });
    private readonly SceneObject canvas;
    private readonly Camera camera;

    public UnitOverlayTests()
    {
        GameTemplates.Connect(world);
        Karvex.Data.ClientDataStore.Instance.Load();
        camera = new SceneObject("camera").AddComponent<Camera>();
        canvas = new("canvas");
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<Canvas>(it => it.Camera = camera);
    }

    /// <summary>After a second hit, the lost part must start at the HP before that hit, not where the animation had arrived.</summary>
    [Fact]
    public void The_lost_part_of_an_HP_bar_shrinks_gradually_after_a_hit()
    {
        var bar = Create<UIPlayerHPBar>();
        bar.Init(TeamType.Blue);
        // The second argument is the share of HP left after the hit. The lost part starts at 1 and
        // has shrunk to 0.95 after ten frames, still far from 0.5.
        bar.ChangeHP(-50, 0.5f);
        for (var i = 0; i < 10; i++) bar.LateStep();
        Assert.Equal(0.95f, bar.allyHPBarProgressAnimation.FillAmount, 1e-3f);
        bar.ChangeHP(-10, 0.4f);
        // The lost part jumps from 0.95 to 0.5, the HP before this second hit, and then shrinks to
        // 0.4.
        Assert.Equal(0.5f, bar.allyHPBarProgressAnimation.FillAmount, 1e-3f);
        for (var i = 0; i < 100; i++) bar.LateStep();
        Assert.Equal(0.4f, bar.allyHPBarProgressAnimation.FillAmount, 1e-3f);
    }

    /// <summary>While the player buys and places heroes, HP bars would only hide neighbouring units.</summary>
    [Theory]
    [InlineData(BattleState.Ready, false)]
    [InlineData(BattleState.Battle, true)]
    [InlineData(BattleState.Clear, true)]
    public void HP_bars_are_hidden_until_the_fight_starts(BattleState state, bool areShown)
    {
        var bar = Create<UIPlayerHPBar>();
        BattleMapManager.Instance.SetForceBattleState(state);
        bar.LateStep();
        // The grade icon stays visible in all three states; just the gauges are hidden.
        Assert.Equal((areShown, true), (bar.gauges.IsActive, bar.gradeImage1.Object.IsActive));
    }

    /// <summary>
    /// Above the head, the icons would cover the unit behind and seem to belong to that unit. An item icon between two fighting units could belong to
    /// either.
    /// </summary>
    [Theory]
    [InlineData(TeamType.Blue, -1)]
    [InlineData(TeamType.Red, 1)]
    public void Grade_and_item_icons_are_drawn_on_the_body_of_a_unit_until_the_fight_starts(TeamType team, int back)
    {
        var isOnBench = false;
        var bar = Create<UIPlayerHPBar>();
        bar.Init(team);
        bar.SetCamera(camera, camera);
        // The bar gets two anchors, the head at 1.4 and the brow at 0.8, and moves between them
        // with the battle state. The last argument is a function, so changing isOnBench later
        // takes effect without another SetFollow.
        bar.SetFollow(new SceneObject("head") { Position = new(0, 1.4f, 0) }, new SceneObject("brow") { Position = new(0, 0.8f, 0) }, () => isOnBench);
        (float Bar, Vector2 Item) PlacesIn(BattleState state)
        {
            BattleMapManager.Instance.SetForceBattleState(state);
            bar.LateStep();
            // Multiplying by back mirrors the blue team, so one range fits both: the item is to
            // the left of a blue unit and to the right of a red one.
            return (bar.Object.Position.Y, bar.itemGrid.Object.Rect!.AnchoredPosition * new Vector2(back, 1));
        }

        var (before, fight) = (PlacesIn(BattleState.Ready), PlacesIn(BattleState.Battle));
        Assert.Equal(0.8f, before.Bar, 1e-3f);
        Assert.Equal(1.4f, fight.Bar, 1e-3f);
        // The upper limit is 108 / 2 - 16 = 38, which keeps the item within its unit's half of the
        // cell.
        Assert.All([before, fight], static place => Assert.InRange(place.Item.X, 1, BattleCell / 2 - 16));
        Assert.True(fight.Item.Y < -16, "The item hides the gauge's end.");
        // Returning to the Ready state must undo the move, with nothing left over from the fight.
        Assert.Equal(before, PlacesIn(BattleState.Ready));
        // A unit on the bench does not fight, so it keeps the earlier layout even during a battle.
        isOnBench = true;
        Assert.Equal(before, PlacesIn(BattleState.Battle));
        Assert.False(bar.gauges.IsActive);
        var grade = bar.gradeImage1.Object.Rect!;
        // With its centre more than half its height above the bar's origin, the icon lies wholly
        // above the brow.
        Assert.True(grade.AnchoredPosition.Y > grade.Size.Y / 2, "The grade hides what is below the brow.");
    }

    /// <summary>
    /// The scales are those of the HP bars of heroes, bosses and raid bosses. The faces must stay visible even if the unit in front wears a tall hat.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.6f)]
    [InlineData(2)]
    public void HP_bars_never_cover_the_faces_of_units_in_the_rows_behind(float barScale)
    {
        for (var hat = 1f; hat < 4; hat += 0.05f)
        {
            var middle = BattlePlayer.BetweenFaces(hat, barScale);
            // The bar may move away from the hat to avoid a face, but just from 0.6 below its top
            // to 0.31 above it.
            Assert.InRange(middle - hat, -0.6f, 0.31f);
            // The bar reaches further up than down: at a scale of 2 it covers 0.2 below its middle
            // and 0.34 above.
            var (bottom, top) = (middle - 0.1f * barScale, middle + 0.17f * barScale);
            // A face covers 0.66 to 0.94 of its row. A bar from 1.1 to 1.37 fits between the faces
            // of rows 0 and 1, which end at 0.94 and start at 1.66.
            for (var row = 0; row < 5; row++) Assert.False(top > row + 0.66f && bottom < row + 0.94f, $"A hat of {hat}");
        }
    }

    [Theory]
    [InlineData(0, 5, 5)]
    [InlineData(2, 3, 1)]
    [InlineData(3, 2, 0)]
    public void The_HP_bar_shows_how_many_shots_a_unit_has_left(int count, int maxCount, int shown)
    {
        var bar = Create<UIPlayerHPBar>();
        // The first number counts the shots already used, so 2 of 3 leaves one arrow. Using more
        // than the maximum shows none.
        bar.EnableArrow(count, maxCount);
        Assert.Equal(shown, bar.arrowImages.Count(arrow => arrow.Object.IsActive));
    }

    [Theory]
    [InlineData(-340, DamageFloatType.PhysicalCritical, "<sprite=0>340", 36)]
    [InlineData(-12, DamageFloatType.MagicalDamage, "12", 26)]
    [InlineData(120, DamageFloatType.PhysicalDamage, "120", 26)]
    [InlineData(0, DamageFloatType.PhysicalDamage, null, 0)]
    public void Damage_numbers_show_the_amount_and_type_of_a_hit(int change, DamageFloatType type, string? text, float size)
    {
        var number = Create<UIDamageFloater>();
        number.SetCamera(camera, camera);
        number.Play(change, camera.Object, type);
        Assert.Equal(text != null, number.Object.IsActive);
        // The sign is dropped from the text, and a critical hit gets an icon and a larger font. A
        // change of 0 shows no number, so it has no text to compare.
        if (text != null) Assert.Equal((text, size), (number.textMesh.Text, number.textMesh.FontSize));
        for (var i = 0; i < 10; i++) world.Step(0);
        Assert.False(number.Object.IsActive);
    }

    /// <summary>
    /// Numbers above units in the same cell must not overlap either. If many units are hit at once, some numbers are small, but none is left out.
    /// </summary>
    [Fact]
    public void Damage_numbers_never_overlap()
    {
        // The units stand at most 0.3 apart, so numbers placed without regard to each other would
        // collide.
        var units = new[] { 0, 0.2f, -0.1f }.Select(x => new SceneObject("unit") { Position = new(x, 0, 0) }).ToList();
        var numbers = new Queue<UIDamageFloater>();
        for (var i = 0; i < 9; i++) numbers.Enqueue(Create<UIDamageFloater>());
        var places = new List<(Vector2 Place, float Size)>();
        foreach (var number in numbers)
        {
            number.SetCamera(camera, camera);
            // The queue is passed along so that a new number can avoid the others. The sign
            // alternates and the three units take turns.
            number.Play(places.Count % 2 == 0 ? -57 : 57, units[places.Count % 3], DamageFloatType.PhysicalDamage, numbers);
            var (at, end, scale) = (number.Object.LocalPosition, number.flight.To, number.Object.LocalScale.X);
            // The place compared is the end of the flight, scaled like the number itself.
            var place = new Vector2(at.X + end.X * scale, at.Y + end.Y * scale);
            Assert.All(places, other =>
            {
                var (distance, sizes) = (Vector2.Abs(other.Place - place), other.Size + scale);
                // A number takes up 15 units to each side and 8 up and down, times its scale. Two
                // at full scale must therefore be 30 apart across or 16 apart in height.
                Assert.True(distance.X > 15 * sizes || distance.Y > 8 * sizes, $"{other} {place} {scale}");
            });
            places.Add((place, scale));
        }

        Assert.All(numbers, number => Assert.True(number.Object.IsActive));
        // The numbers must stay near their units and not avoid each other by stacking ever higher.
        Assert.InRange(places.Max(static one => one.Place.Y) - places.Min(static one => one.Place.Y), 0, 110);
    }

    [Fact]
    public void At_most_five_skill_messages_are_shown_at_once_and_each_disappears_after_a_few_seconds()
    {
        var node = new SceneObject("toasts", canvas);
        node.AddComponent<RectNode>();
        var notices = node.AddComponent<UISkillCastToastManager>();
        for (var i = 1; i <= 7; i++) notices.ShowSkillCastSlot(i, $"skill {i}");
        world.Step(0);
        Assert.Equal(5, node.Children.Count);
        // Forty frames of 0.1 make four seconds, by which time the messages must have removed
        // themselves.
        for (var i = 0; i < 40; i++) world.Step(0.1f);
        Assert.Empty(node.Children);
    }

    [Fact]
    public void All_parts_of_a_skill_message_fade_out_together()
    {
        var notice = UIHelper.CreateSlot<UISkillCastSlot>(nameof(UISkillCastSlot), null, canvas)!;
        notice.PlayFadeOut();
        for (var i = 0; i < 3; i++) world.Step(0.1f);
        // The alpha of a CanvasGroup applies to everything below it, so a value of 0 hides the
        // parts together.
        Assert.Equal(0, notice.fadeTween.GetComponent<CanvasGroup>()!.Alpha);
    }

    /// <summary>
    /// The template's path is built from the type's name, so a component tested here must have the
    /// same name as its template.
    /// </summary>
    private T Create<T>() where T : Component =>
        world.Service<Templates>().Create($"Assets/Prefabs/UI/{typeof(T).Name}{ContentKeys.Template}", canvas)!.GetComponent<T>()!;
}
