using System.Reflection;

namespace Engine;

/// <summary>
/// One running instance of the platform layer: its clock, scenes, steps and services. Game code reaches it
/// through <see cref="Current"/> or through any object; only tests make more than one.
/// </summary>
public sealed partial class World
{
    private static World? current;
    private readonly Dictionary<Type, object> services = [];

    public World(WorldOptions? options = null)
    {
        Options = options ?? new WorldOptions();
        Clock = new Clock(Options);
        Rules = new RandomSource(Options.Seed);
        Looks = new RandomSource(Options.Seed ^ 0x5DEECE66DL);
        current = this;
        Scenes = new SceneSystem(this);
        Steps = new StepList(this);
        Calls = new DelayedCalls(this);
        Routines = new RoutineList(this);
        Graveyard = new Graveyard(this);
        MainThread = new MainThread(Options.ThrowFaults);
        Started?.Invoke();
    }

    /// <summary>What belongs to the world before must end.</summary>
    public static event Action? Started;

    public static World Current => current ?? throw new InvalidOperationException("No world has been started.");

    public WorldOptions Options { get; }
    public Clock Clock { get; }

    /// <summary>Decides what happens in the game; seeded.</summary>
    public RandomSource Rules { get; }

    /// <summary>Decides only how things look and sound, so that a new effect changes no battle.</summary>
    public RandomSource Looks { get; }

    public SceneSystem Scenes { get; }
    public DelayedCalls Calls { get; }
    public RoutineList Routines { get; }
    public MainThread MainThread { get; }
    internal StepList Steps { get; }
    internal Graveyard Graveyard { get; }

    /// <summary>Rises whenever objects or components come, go or change places; cached orders compare it.</summary>
    public long TreeVersion { get; private set; }

    internal void NotifyTreeChanged() => TreeVersion++;

    /// <summary>The one service of that type, made on first use; it hooks itself into the frame by <see cref="On"/>.</summary>
    public T Service<T>() where T : class
    {
        if (services.TryGetValue(typeof(T), out var service)) return (T)service;
        const BindingFlags Makers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions;
        var made = (T)(Activator.CreateInstance(typeof(T), Makers, null, [this], null)
            ?? throw new InvalidOperationException($"{typeof(T).Name} could not be made."));
        services[typeof(T)] = made;
        return made;
    }

    /// <summary>Puts a service in place, also as the implementation of an interface.</summary>
    public void Provide<T>(T service) where T : class => services[typeof(T)] = service;

    public T? FindService<T>() where T : class => services.TryGetValue(typeof(T), out var service) ? (T)service : null;
}

public sealed record WorldOptions
{
    public long Seed { get; init; } = Environment.TickCount64;

    /// <summary>Seconds that every frame counts, whatever the real clock says; none for the real clock.</summary>
    public float? FixedStep { get; init; }

    /// <summary>Where UTC starts in a run with a fixed step. Moved later, it lets that time pass at once.</summary>
    public DateTime FixedStart { get; set; } = new(2026, 1, 5, 3, 0, 0, DateTimeKind.Utc);

    /// <summary>Where settings and records of this machine are kept; without it they last only as long as the world.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Tests: the program's own content as other worlds have read it.</summary>
    public ContentLibrary? Library { get; init; }

    /// <summary>Tests: a callback that throws ends the frame instead of being logged.</summary>
    public bool ThrowFaults { get; init; }
}
