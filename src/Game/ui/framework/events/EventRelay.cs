namespace Karvex.UI;

/// <summary>
/// Stands between the windows of a scene and those who do what the player wants. The compiler writes all operations of the
/// derived classes: each reaches every observer, in the order in which they came; of several answers the last one counts.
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
    /// <summary>The stories told in a battle belong to the scene: no hero has a reward for them.</summary>
    public void OnReward_CharacterStory(int characterId, int grade) { }
}
