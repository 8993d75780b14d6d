using System.Reflection;

namespace Engine;

/// <summary>
/// One running instance of the engine, with its clock, scenes, steps and services. Game code gets it from <see cref="Current"/>
/// or from any object. Only tests create more than one.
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

    /// <summary>Raised when a new world starts. Handlers must end everything that belongs to the previous one.</summary>
    public static event Action? Started;

    public static World Current => current ?? throw new InvalidOperationException("No world has been started.");

    public WorldOptions Options { get; }
    public Clock Clock { get; }

    /// <summary>The random numbers that decide what happens in the game.</summary>
    public RandomSource Rules { get; }

    /// <summary>
    /// The random numbers for graphics and sound. They are separate, so that a new effect doesn't change the outcome of battles.
    /// </summary>
    public RandomSource Looks { get; }

    public SceneSystem Scenes { get; }
    public DelayedCalls Calls { get; }
    public RoutineList Routines { get; }
    public MainThread MainThread { get; }
    internal StepList Steps { get; }
    internal Graveyard Graveyard { get; }

    /// <summary>Increases whenever objects or components are added, removed or moved, so that caches know when they are outdated.</summary>
    public long TreeVersion { get; private set; }

    internal void NotifyTreeChanged() => TreeVersion++;

    /// <summary>
    /// Returns the service of this type. It is created on first use, and registers its work for each frame with <see cref="On"/>.
    /// </summary>
    public T Service<T>() where T : class
    {
        if (services.TryGetValue(typeof(T), out var service)) return (T)service;
        const BindingFlags Makers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions;
        var made = (T)(Activator.CreateInstance(typeof(T), Makers, null, [this], null)
            ?? throw new InvalidOperationException($"{typeof(T).Name} could not be made."));
        services[typeof(T)] = made;
        return made;
    }

    /// <summary>Registers a service that was created elsewhere, for example as the implementation of an interface.</summary>
    public void Provide<T>(T service) where T : class => services[typeof(T)] = service;

    public T? FindService<T>() where T : class => services.TryGetValue(typeof(T), out var service) ? (T)service : null;
}

public sealed record WorldOptions
{
    public long Seed { get; init; } = Environment.TickCount64;

    /// <summary>The length of every frame in seconds, regardless of real time, or null to use real time.</summary>
    public float? FixedStep { get; init; }

    /// <summary>
    /// The UTC time at which a run with a fixed step starts. Setting a later time during the run moves the clock forward immediately.
    /// </summary>
    public DateTime FixedStart { get; set; } = new(2026, 1, 5, 3, 0, 0, DateTimeKind.Utc);

    /// <summary>The folder for this machine's settings and records. If it is null, they are lost when the world ends.</summary>
    public string? DataFolder { get; init; }

    /// <summary>For tests: the program's own content, which earlier worlds have already read.</summary>
    public ContentLibrary? Library { get; init; }

    /// <summary>For tests: an exception in a callback ends the frame instead of being logged.</summary>
    public bool ThrowFaults { get; init; }
}
