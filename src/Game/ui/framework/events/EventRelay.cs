namespace Karvex.UI;

/// <summary>Passes the player's actions from the windows of a scene to the scene's controller.</summary>
/// <remarks>A source generator implements the derived classes. Their methods call every observer in order, and return the last result.</remarks>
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
