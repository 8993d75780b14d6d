/*
 * Drives the battle screen through simulated taps and drags and checks when tooltips open, close
 * and fit the window. The largest test prepares a battle, resizes the window to several shapes and
 * passes the tappable places to Ask, which opens a tooltip, measures the labels that have newly
 * appeared and closes it again. Ask collects window names and violations in two shared sets, which
 * are compared only after the last shape, so that one run reports the faults of all shapes
 * together. The other tests open a unit's card and look at whether it is open. Each test calls
 * Arrange and Begin and then waits before it uses the board.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Tooltips that the player can open before a fight must stay on the screen, whatever the shape of the window.</summary>
public sealed class TipTests : ModeTests
{
    /// <summary>
    /// The ratio of width to height runs from 1.33 (1024x768) to 2.37 (2560x1080).
    /// </summary>
    private static readonly (int Width, int Height)[] shapes = [(1024, 768), (1280, 720), (1920, 1200), (2560, 1080)];
    /// <summary>
    /// The same window is met many times, so sets keep it once. Their sorted order also makes the
    /// names comparable with a fixed list.
    /// </summary>
    private readonly SortedSet<string> seen = [], faults = [];

    public TipTests() : base("Window") => SkipTutorials();

    private World World => Client.World;

    [Theory]
    [InlineData(SceneType.Stage, SystemLanguage.English)]
    [InlineData(SceneType.Stage, SystemLanguage.Thai)]
    [InlineData(SceneType.PvPBattleNormal, SystemLanguage.Vietnamese)]
    [InlineData(SceneType.PvPBattleTotalWar, SystemLanguage.English)]
    public void All_tooltips_on_the_battle_preparation_screen_stay_within_the_window(SceneType mode, SystemLanguage language)
    {
        SmallTexts.Begin(World, language);
        Arrange(mode);
        Begin(mode);
        Wait(4);
        if (mode == SceneType.Stage) Equip();
        foreach (var (width, height) in shapes)
        {
            World.Service<Screen>().Resize(width, height);
            Wait(1);
            // Places are pixel positions, so they are computed again after each resize; those of
            // the previous shape would miss their targets.
            foreach (var place in Askable()) Ask(() => World.Service<Input>().Tap(place), $"{width}x{height}");
            // Open the description directly, because a tap only shows it if the pet can't be called at the moment.
            foreach (var guardian in World.Scenes.FindComponents<UIBattlePetSkillSlot>()) Ask(guardian.OnClick_Block, $"{width}x{height}");
        }

        faults.MustBeNone();
        string[] expected = [nameof(UIBattleStatusTooltip), nameof(UIBattleSynergyInfoWindow), nameof(UIBattleWaitingWindow)];
        // The expected names must be in alphabetical order, because the set is sorted. The item
        // tooltip comes first and is expected only in a stage, where Equip has added an item.
        Assert.Equal(mode == SceneType.Stage ? [nameof(UIBattleItemTooltipWindow), .. expected] : expected, seen);
    }

    [Fact]
    public void An_open_tooltip_closes_when_the_result_banner_appears()
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Wait(4);
        Equip();
        PressStart();
        // The limit of 5000 steps keeps the test from hanging if the fight doesn't end.
        for (var i = 0; i < 5000 && Board.IsStartBattle(); i++) World.Step(0);
        // The tap falls between the end of the fight and the banner: the card must be open 0.4
        // seconds later, and closed once the banner is there.
        World.Service<Input>().Tap(PlaceOf(Board.GetAlivePlayers()[0]));
        Wait(0.4f);
        Assert.True(Find<UIBattleStatusTooltip>()!.IsOpened);
        Wait(2);
        Assert.True(Find<UIBattleStateWindow>()!.IsOpened);
        Assert.False(Find<UIBattleStatusTooltip>()!.IsOpened);
    }

    /// <summary>The pointer moves a few pixels during most clicks and taps.</summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(50, false)]
    public void A_tap_on_an_enemy_shows_its_card_and_a_swipe_does_not(int slip, bool isShown)
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Wait(4);
        var place = PlaceOf(Board.GetAlivePlayersSameTeam(TeamType.Red)[0]);
        World.Service<Input>().Drag(place, place + new Vector2(slip, 0), 3);
        Wait(0.4f);
        Assert.Equal(isShown, Find<UIBattleStatusTooltip>()!.IsOpened);
    }

    [Fact]
    public void Tapping_a_unit_shows_its_card_even_if_the_unit_moves_away_before_the_finger_is_lifted()
    {
        Arrange(SceneType.Stage);
        Begin(SceneType.Stage);
        Wait(4);
        Equip();
        PressStart();
        Wait(1);
        var unit = Board.GetAlivePlayersSameTeam(TeamType.Red)[0];
        var place = PlaceOf(unit);
        // Down and up are sent separately, with one step between them, so that the unit can be
        // moved away while the finger is down. The finger is then lifted at the old place, where
        // the unit no longer stands.
        World.Service<Input>().TouchDown(place);
        World.Step(0);
        unit.ForceChangePos(unit.GetPosition() + new Vector3(1000, 0, 0));
        World.Service<Input>().TouchUp(place);
        Wait(0.4f);
        Assert.True(Find<UIBattleStatusTooltip>()!.IsOpened);
    }

    /// <summary>Buys heroes, places some of them, and adds an item.</summary>
    private void Equip()
    {
        Battle.OnClick_BuyAllCharacter();
        Battle.OnClick_AutoCharacterUpgrade();
        // Passes the pairs (0, 0), (1, 9) and (2, 18). The purchase has to come first, because
        // there would be no heroes to place.
        for (var cell = 0; cell < 3; cell++) Battle.OnDragged_BattleGroundSlot(cell, cell * 9);
        Battle.SendCheat("AddBattleItem", ["3"]);
        Wait(1);
    }

    /// <summary>
    /// Builds a complete list before the first tap, because the taps change the scene that the
    /// queries search. Kinds of slots that a mode doesn't have add nothing.
    /// </summary>
    private List<Vector2> Askable() =>
    [
        .. Board.GetAlivePlayersSameTeam(TeamType.Blue).Concat(Board.GetAlivePlayersSameTeam(TeamType.Red)).Select(PlaceOf),
        .. Slots<UIBattleWaitingCharacterSlot>(), .. Slots<UIBattleInventoryItemSlot>(), .. Slots<UIBattleSynergySlot>(),
        .. World.Scenes.FindComponents<Button>().Where(static button => button.Object.Name == "artifactBtn").Select(Hand.MiddleOf),
    ];

    /// <summary>
    /// Units stand in the world of the character camera, so that camera has to project them. The
    /// result holds only for the moment of the call, as units move.
    /// </summary>
    private Vector2 PlaceOf(BattlePlayer unit)
    {
        var place = Battle.characterCamera.WorldToScreen(unit.GetPosition());
        return new(place.X, place.Y);
    }

    private IEnumerable<Vector2> Slots<T>() where T : Widget => World.Scenes.FindComponents<T>().Select(Hand.MiddleOf);

    /// <summary>Opens a tooltip, and checks that all texts that have appeared are on the screen.</summary>
    private void Ask(Action question, string shape)
    {
        // Stops the time, because a duel would end before all tooltips are checked.
        World.Clock.TimeScale = 0;
        // The labels must be copied before the question, because Texts is evaluated lazily and
        // would otherwise already include the tooltip. Labels that are visible at this point don't
        // count as new, so each call has to close its tooltip before it returns.
        var before = Texts().ToHashSet();
        question();
        Wait(0.4f);
        var tip = Texts().Where(label => !before.Contains(label)).ToList();
        var screen = World.Service<Screen>().Size;
        foreach (var label in tip)
        {
            var window = label.Object.GetComponentInParents<UIWindowBase>()!.GetType().Name;
            seen.Add(window);
            var (low, high) = (OnScreen(label, label.Rect.Min), OnScreen(label, label.Rect.Max));
            // One pixel of overhang is tolerated on each side: in a window 1280 wide, a right edge
            // at 1281 passes and one at 1282 is a fault.
            if (low.X < -1 || low.Y < -1 || high.X > screen.X + 1 || high.Y > screen.Y + 1)
                faults.Add($"{shape}, {window}, {label.Object.Name}: {low:0} to {high:0}");
        }

        if (tip.Count > 0) World.Service<Input>().Press(Key.Escape);
        Wait(0.2f);
    }

    /// <summary>
    /// Returns the visible texts, except those of the HUD and of banners, which can appear by themselves. Scrolling lists are left out, too, because
    /// they may extend below the screen.
    /// </summary>
    private IEnumerable<Label> Texts() => World.Scenes.FindComponents<Label>().Where(static label => label.Enabled && label.Text.Length > 0
        && label.Object.GetComponentInParents<UIWindowBase>() is not (null or UIBattleHUD or UIBattleStateWindow)
        && label.Object.GetComponentInParents<Clip>() == null);

    /// <summary>
    /// Converts a corner from the label's own coordinates to the world, and from there to pixels
    /// with the camera of the label's canvas. The label needs a parent canvas that has a camera.
    /// </summary>
    private static Vector2 OnScreen(Label label, Vector2 corner)
    {
        var place = label.Object.GetComponentInParents<Canvas>()!.Camera!.WorldToScreen(new(Vector2.Transform(corner, label.Object.ToWorld), 0));
        return new(place.X, place.Y);
    }
}
