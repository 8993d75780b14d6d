using System.Reflection;

namespace Engine;

/// <summary>
/// A running instance of the engine, with its clock, scenes and services. The game has one world, but tests create several.
/// </summary>
public sealed partial class World
{
    private static World? current;
    private readonly Dictionary<Type, object> services = [];

    public World(WorldOptions? options = null)
    {
        Options = options ?? new WorldOptions();
        Clock = new Clock(Options);
        GameRandom = new RandomSource(Options.Seed);
        CosmeticRandom = new RandomSource(Options.Seed ^ 0x5DEECE66DL);
        current = this;
        Scenes = new SceneSystem(this);
        Steps = new StepList(this);
        Calls = new DelayedCalls(this);
        Routines = new RoutineList(this);
        DestructionQueue = new DestructionQueue(this);
        MainThread = new MainThread(Options.ThrowFaults);
        Started?.Invoke();
    }

    /// <summary>Raised when a new world starts. Handlers must discard everything that belongs to the previous world.</summary>
    public static event Action? Started;

    public static World Current => current ?? throw new InvalidOperationException("No world has been started.");

    public WorldOptions Options { get; }
    public Clock Clock { get; }

    /// <summary>The random numbers for everything that affects the course of the game, such as battles.</summary>
    public RandomSource GameRandom { get; }

    /// <summary>
    /// The random numbers for graphics and sound. Separate from <see cref="GameRandom"/>, so that effects don't change the outcome of battles.
    /// </summary>
    public RandomSource CosmeticRandom { get; }

    public SceneSystem Scenes { get; }
    public DelayedCalls Calls { get; }
    public RoutineList Routines { get; }
    public MainThread MainThread { get; }
    internal StepList Steps { get; }
    internal DestructionQueue DestructionQueue { get; }

    /// <summary>
    /// A version number for caches, which increases whenever objects or components are added, removed or moved within the tree.
    /// </summary>
    public long TreeVersion { get; private set; }

    internal void NotifyTreeChanged() => TreeVersion++;

    /// <summary>Returns the service of this type, and creates it on first use.</summary>
    public T Service<T>() where T : class
    {
        if (services.TryGetValue(typeof(T), out var service)) return (T)service;
        const BindingFlags Makers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions;
        var made = (T)(Activator.CreateInstance(typeof(T), Makers, null, [this], null)
            ?? throw new InvalidOperationException($"{typeof(T).Name} could not be created."));
        services[typeof(T)] = made;
        return made;
    }

    /// <summary>Registers a service that was created by the caller, for example because its constructor needs more arguments.</summary>
    public void Provide<T>(T service) where T : class => services[typeof(T)] = service;

    public T? FindService<T>() where T : class => services.TryGetValue(typeof(T), out var service) ? (T)service : null;
}

public sealed record WorldOptions
{
    public long Seed { get; init; } = Environment.TickCount64;

    /// <summary>
    /// The time by which each call to <see cref="World.Step"/> advances the game, in seconds, or null to use the real time. Makes a run
    /// repeatable.
    /// </summary>
    public float? FixedStep { get; init; }

    /// <summary>
    /// The UTC time at which a run with a fixed time step starts. Setting a later time moves the clock forward immediately.
    /// </summary>
    public DateTime FixedStart { get; set; } = new(2026, 1, 5, 3, 0, 0, DateTimeKind.Utc);

    /// <summary>The folder for settings and other local files, or null to keep the settings only in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Content that was already read by earlier worlds, or null to read it again. Meant for tests.</summary>
    public ContentLibrary? Library { get; init; }

    /// <summary>Whether an exception in a callback ends the frame instead of being logged. Meant for tests.</summary>
    public bool ThrowFaults { get; init; }
}
