using System.Numerics;
using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.UI.Window;

namespace Karvex.Tests.Play;

/// <summary>
/// Plays the whole game without knowing its windows: on the board it follows a simple plan, and whatever lies over that it answers
/// like somebody impatient, by pressing any button that a finger could reach.
/// </summary>
public class ScriptedPlayer(World world, int seed = 1)
{
    /// <summary>Seconds between two taps.</summary>
    private const double Pause = 0.5;

    /// <summary>Far more than the longest run needs.</summary>
    private const int MostTaps = 3000;

    private const int FewTaps = 60;
    private const int SmallSquad = 8;

    private readonly Random random = new(seed);
    private readonly List<string> taps = [];

    private static string storedText = "";
    private static StoredBattleData? stored;

    /// <summary>How many have been played.</summary>
    public int Battles { get; private set; }

    /// <summary>Of the battle that is saved, 0 without one.</summary>
    public static int Round => Stored?.currentRound ?? 0;

    /// <summary>The run as it stands: it is stored after each change. Read anew only when another text is there.</summary>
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

    /// <summary>From the lobby through a whole run and back.</summary>
    /// <returns>The highest round that was reached.</returns>
    public virtual int PlayStage(int sceneId)
    {
        Find<CommonObject>()!.serverConnector.StartStageBattle(sceneId, false, false);
        world.StepUntil(() => Find<BattleMain>() != null);
        return PlayToEnd();
    }

    /// <summary>From wherever a battle stands to the lobby.</summary>
    /// <param name="backKeys">Pressed between two taps: somebody's elbow lies on the keyboard.</param>
    /// <returns>As above.</returns>
    public int PlayToEnd(int backKeys = 0)
    {
        var round = 0;
        BattleMain? last = null;
        for (var i = 0; (last.OrNone() ?? Find<BattleMain>()) is { } battle; i++)
        {
            // The result may lead into the next battle.
            if (battle != last) (last, i, Battles) = (battle, 0, Battles + 1);
            if (i > MostTaps)
                throw new TimeoutException($"The battle leads nowhere in round {round}, {BattleMapManager.Instance.BattleState}, at speed {world.Clock.TimeScale}, with "
                    + $"{string.Join(", ", OpenWindows().Select(static window => window.GetType().Name))}. The last taps: {LastTaps}.");
            round = Math.Max(round, BattleMapManager.Instance.GetCurrentBattleRound());
            for (var press = 0; press < backKeys; press++) PressBackKey();
            // Nobody looks at the settings for ever, and the fight stands still behind them.
            if (Find<UIBattleOptionWindow>() is { IsOpened: true }) PressBackKey();
            PlayOn(battle);
        }

        return round;
    }

    /// <summary>At most one tap, and the time until the next.</summary>
    public virtual void PlayOn(BattleMain battle)
    {
        if (!BattleMapManager.Instance.IsStartBattle()) Act(battle);
        Wait(Pause);
    }

    /// <summary>Answers whatever lies over the board, but starts no fight.</summary>
    /// <returns>Whether that led to the waiting board or to the lobby.</returns>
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

    /// <summary>Answers whatever lies over the screen.</summary>
    /// <param name="hasEnough">Every other time by leaving it: a shop has dozens of buttons that lead further in.</param>
    /// <returns>Whether there was something.</returns>
    public bool TryAnswer(bool hasEnough = false)
    {
        var over = WindowsOver();
        var buttons = over.SelectMany(static window => window.Object.GetComponentsInChildren<Button>()).Where(IsReachable).ToList();
        if (buttons.Count > 0 && (!hasEnough || random.Next(2) == 0)) Tap(buttons[random.Next(buttons.Count)]);
        else if (over.Count > 0) PressBackKey();
        return over.Count > 0;
    }

    /// <summary>What a finger could press in the messages and questions that lie over everything, first what they suggest.</summary>
    public List<Button> Answers() =>
    [
        .. OpenWindows().Where(static window => window.Layer == WindowLayer.Message)
            .SelectMany(static window => window.Object.GetComponentsInChildren<Button>()).Where(IsReachable)
            .OrderByDescending(static button => button.IsDefault),
    ];

    /// <summary>All that a finger could press now. A panel that has slid out lies beside the screen.</summary>
    public List<Button> Buttons() =>
    [
        .. world.Scenes.FindComponents<Button>().Where(button =>
            button.Object.GetComponentInParents<UIWindowBase>() is { IsOpened: true } && IsOnScreen(button) && IsReachable(button)),
    ];

    private bool CanStart => Find<UIBattleWaitingWindow>() is { } board && IsReachable(board.startWaitingBattleBtn);

    private bool CanSave => Find<UIBattleWaitingWindow>() is { } board
        && (IsReachable(board.setFormationBtn) || IsReachable(board.totalWarAFormationBtn) || IsReachable(board.totalWarBFormationBtn));

    protected T? Find<T>() where T : Component => world.Scenes.FindComponent<T>();

    /// <summary>Closes and answers until only the screen itself is left.</summary>
    public void ClearScreen()
    {
        for (var quiet = 0; quiet < 4; quiet++)
        {
            // A button could lead into a window where this player, who does not read, takes the squad apart.
            if (WindowsOver().Count > 0) PressBackKey();
            if (TryAnswer()) quiet = 0;
            Wait(Pause);
        }
    }

    private void Act(BattleMain battle)
    {
        if (TryChoose(battle) || TryAnswer() || !CanStart) return;
        Prepare(battle);
        // At once: the elbow on the keyboard would take the question away.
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

    /// <summary>Answers a window by what it offers. This player does not read.</summary>
    protected virtual bool TryChoose(BattleMain battle) => false;

    /// <summary>Buys and merges all, fills the squad, puts on what lies around.</summary>
    protected virtual void Prepare(BattleMain battle)
    {
        battle.OnClick_BuyAllCharacter();
        battle.OnClick_AutoCharacterUpgrade();
        battle.OnClick_ExpandFormation();
        if (Stored is not { } bought)
        {
            // What is not stored cannot be looked up: whoever waits goes to the cell of the same number.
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
