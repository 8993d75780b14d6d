namespace Karvex.UI;

/// <summary>
/// Passes the player's requests from the windows of a scene to its controller. A source generator implements the methods of the derived
/// classes: they call every observer in the order in which they were added, and return the last result.
/// </summary>
public abstract class EventRelay<TObserver>
{
    protected readonly List<TObserver> observers = [];

    public void AddObserver(TObserver observer) => observers.Add(observer);
}

public sealed partial class UILobbyEventHandler : EventRelay<IUILobbyEventHandlerObserver>, IUILobbyEventHandler;

public sealed partial class UILoginEventHandler : EventRelay<IUILoginEventHandlerObserver>, IUILoginEventHandler;

public sealed partial class UIBattleEventHandler : EventRelay<IUIBattleEventHandlerObserver>, IUIBattleEventHandler
{
    /// <summary>Does nothing, because a story that is part of a battle has no reward.</summary>
    public void OnReward_CharacterStory(int characterId, int grade) { }
}
