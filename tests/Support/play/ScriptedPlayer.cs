using System.Numerics;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.UI.Window;

namespace Karvex.Tests.Play;

/// <summary>
/// A bot that plays the whole game without knowing its windows. On the board, it follows a simple plan. When a window covers the board, it presses
/// any button that a finger could reach, like an impatient player.
/// </summary>
public class ScriptedPlayer(World world, int seed = 1)
{
    /// <summary>Seconds between two taps.</summary>
    private const double Pause = 0.5;

    /// <summary>The maximum length of a battle, in pauses between two taps. Far more than the longest run needs.</summary>
    private const int MostTaps = 3000;

    private const int FewTaps = 60;
    private const int SmallSquad = 8;

    private readonly Random random = new(seed);
    private readonly List<string> taps = [];

    private static string storedText = "";
    private static StoredBattleData? stored;

    /// <summary>The number of battles played.</summary>
    public int Battles { get; private set; }

    /// <summary>The round of the saved battle, or 0 if no battle is saved.</summary>
    public static int Round => Stored?.currentRound ?? 0;

    /// <summary>The saved state of the current run. The saved text is parsed again only if it has changed.</summary>
    protected static StoredBattleData? Stored
    {
        get
        {
            var text = ClientLocalDataStore.Instance.GetBattleDataStr() ?? "";
            if (text != storedText) stored = text.Length > 0 ? GeneralJson.Read<StoredBattleData>(text) : null;
            storedText = text;
            return stored;
        }
    }

    /// <summary>Starts a stage from the lobby and plays the whole run. Returns the highest round that was reached.</summary>
    public virtual int PlayStage(int sceneId)
    {
        Find<CommonObject>()!.serverConnector.StartStageBattle(sceneId, false, false);
        world.StepUntil(() => Find<BattleMain>() != null);
        return PlayToEnd();
    }

    /// <summary>Plays the current battle until the lobby opens. Returns the highest round that was reached.</summary>
    /// <param name="backKeys">How often Escape is pressed between two taps, to test key presses that the player didn't intend.</param>
    public int PlayToEnd(int backKeys = 0)
    {
        var round = 0;
        BattleMain? last = null;
        for (var i = 0; (last.OrNone() ?? Find<BattleMain>()) is { } battle; i++)
        {
            // The result window can lead straight into the next battle, so start counting again.
            if (battle != last) (last, i, Battles) = (battle, 0, Battles + 1);
            if (i > MostTaps)
                throw new TimeoutException($"The battle leads nowhere in round {round}, {BattleMapManager.Instance.BattleState}, at speed {world.Clock.TimeScale}, with "
                    + $"{string.Join(", ", OpenWindows().Select(static window => window.GetType().Name))}. The last taps: {LastTaps}.");
            round = Math.Max(round, BattleMapManager.Instance.GetCurrentBattleRound());
            for (var press = 0; press < backKeys; press++) PressBackKey();
            // Close the settings, because the fight is paused behind them.
            if (Find<UIBattleOptionWindow>() is { IsOpened: true }) PressBackKey();
            PlayOn(battle);
        }

        return round;
    }

    /// <summary>Taps or prepares the next fight, unless a fight is running. Then waits until it is time for the next tap.</summary>
    public virtual void PlayOn(BattleMain battle)
    {
        if (!BattleMapManager.Instance.IsStartBattle()) Act(battle);
        Wait(Pause);
    }

    /// <summary>
    /// Dismisses everything that covers the board, but starts no fight. Returns whether the uncovered board or the lobby was reached.
    /// </summary>
    public bool ReachesBoard(int backKeys)
    {
        for (var i = 0; i < FewTaps; i++)
        {
            for (var press = 0; press < backKeys; press++) PressBackKey();
            if (Find<BattleMain>() == null || (!TryAnswer() && (CanStart || CanSave))) return true;
            Wait(Pause);
        }

        return false;
    }

    public string LastTaps => string.Join(", ", taps.TakeLast(20));

    public void Wait(double seconds)
    {
        for (var end = world.Clock.UnscaledTime + seconds; world.Clock.UnscaledTime < end;) world.Step(0);
    }

    /// <summary>Presses a button in the windows that cover the screen, or closes them. Returns whether any window covered the screen.</summary>
    /// <param name="hasEnough">Whether to close the windows half of the time, because a shop has dozens of buttons that open further windows.</param>
    public bool TryAnswer(bool hasEnough = false)
    {
        var over = WindowsOver();
        var buttons = over.SelectMany(static window => window.Object.GetComponentsInChildren<Button>()).Where(IsReachable).ToList();
        if (buttons.Count > 0 && (!hasEnough || random.Next(2) == 0)) Tap(buttons[random.Next(buttons.Count)]);
        else if (over.Count > 0) PressBackKey();
        return over.Count > 0;
    }

    /// <summary>Returns all buttons that a finger could press in messages and questions, default buttons first.</summary>
    public List<Button> Answers() =>
    [
        .. OpenWindows().Where(static window => window.Layer == WindowLayer.Message)
            .SelectMany(static window => window.Object.GetComponentsInChildren<Button>()).Where(IsReachable)
            .OrderByDescending(static button => button.IsDefault),
    ];

    /// <summary>
    /// Returns all buttons that the player could press now. Buttons of panels that have slid off the screen don't count.
    /// </summary>
    public List<Button> Buttons() =>
    [
        .. world.Scenes.FindComponents<Button>().Where(button =>
            button.Object.GetComponentInParents<UIWindowBase>() is { IsOpened: true } && IsOnScreen(button) && IsReachable(button)),
    ];

    private bool CanStart => Find<UIBattleWaitingWindow>() is { } board && IsReachable(board.startWaitingBattleBtn);

    private bool CanSave => Find<UIBattleWaitingWindow>() is { } board
        && (IsReachable(board.setFormationBtn) || IsReachable(board.totalWarAFormationBtn) || IsReachable(board.totalWarBFormationBtn));

    protected T? Find<T>() where T : Component => world.Scenes.FindComponent<T>();

    /// <summary>Closes windows and answers questions until only the screen itself is left.</summary>
    public void ClearScreen()
    {
        for (var quiet = 0; quiet < 4; quiet++)
        {
            // Close windows with Escape first, because randomly pressed buttons could change the squad.
            if (WindowsOver().Count > 0) PressBackKey();
            if (TryAnswer()) quiet = 0;
            Wait(Pause);
        }
    }

    private void Act(BattleMain battle)
    {
        if (TryChoose(battle) || TryAnswer() || !CanStart) return;
        Prepare(battle);
        // Confirm the question at once, because the next Escape would close it.
        if (!battle.OnClick_BattleStart()) Find<UICommonConfirmWindow>()?.OnClick_Confirm();
    }

    private void Tap(Button button)
    {
        taps.Add($"{button.Object.GetComponentInParents<UIWindowBase>()!.GetType().Name}/{button.Object.Name}");
        button.Submit();
    }

    public void PressBackKey()
    {
        world.Service<Input>().KeyDown(Key.Escape);
        world.Step(0);
        world.Service<Input>().KeyUp(Key.Escape);
    }

    /// <summary>
    /// Lets a subclass choose a button by its meaning. Returns false if the subclass hasn't done so, because then a random button is pressed.
    /// </summary>
    protected virtual bool TryChoose(BattleMain battle) => false;

    /// <summary>Buys and merges heroes, moves them to the board, and equips unused items.</summary>
    protected virtual void Prepare(BattleMain battle)
    {
        battle.OnClick_BuyAllCharacter();
        battle.OnClick_AutoCharacterUpgrade();
        battle.OnClick_ExpandFormation();
        if (Stored is not { } bought)
        {
            // Without a saved run, the free cells are unknown. Move each hero from the bench to the cell of the same index.
            for (var slot = 0; slot < SmallSquad; slot++) battle.OnDragged_BattleGroundSlot(slot, slot);
            return;
        }

        var (placed, waiting) = (HeroesIn(BattleCharacterPlace.BattleGround), HeroesIn(BattleCharacterPlace.WaitingRoom));
        var freeCells = Enumerable.Range(0, GameFixedConfig.BATTLE_ROOM_CAPACITY)
            .Where(cell => !placed.Exists(hero => hero.groundPositionIndex == cell)).Take(bought.squadCapacity - placed.Count);
        foreach (var (hero, cell) in waiting.Zip(freeCells)) battle.OnDragged_BattleGroundSlot(hero.waitingPositionIndex, cell);
        foreach (var item in Stored!.items.FindAll(static item => item.ownerId == 0))
            if (Stored!.battleCharacters.Find(static hero => hero.groundPositionIndex >= 0 && hero.equipItems.Count == 0) is { } hero)
                battle.OnItemDragEndOverGroundSlot(item.uid, hero.groundPositionIndex);
    }

    private static List<BattleCharacterData> HeroesIn(BattleCharacterPlace place) => Stored!.battleCharacters.FindAll(hero => hero.place == place);

    private List<UIWindowBase> OpenWindows() => world.Scenes.FindComponents<UIWindowBase>().FindAll(static window => window.IsOpened);

    private List<UIWindowBase> WindowsOver() => OpenWindows().FindAll(static window => !window.isBaseWindow && !window.isFirstOpen);

    private bool IsReachable(Button button) =>
        button.IsInteractable && IsIn(world.Service<CanvasInput>().ObjectAt(MiddleOf(button)), button.Object);

    private bool IsOnScreen(Button button)
    {
        var (middle, size) = (MiddleOf(button), world.Service<Screen>().Size);
        return middle.X >= 0 && middle.Y >= 0 && middle.X < size.X && middle.Y < size.Y;
    }

    private static Vector2 MiddleOf(Button button)
    {
        var rect = button.Object.Rect!;
        var middle = Vector2.Transform((rect.Min + rect.Max) / 2, button.Object.ToWorld);
        var seen = button.Object.GetComponentInParents<Canvas>()!.Camera!.WorldToScreen(new(middle, 0));
        return new(seen.X, seen.Y);
    }

    private static bool IsIn(SceneObject? hit, SceneObject button)
    {
        for (; hit != null; hit = hit.Parent)
            if (hit == button) return true;
        return false;
    }
}
