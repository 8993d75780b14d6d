using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The button of an event that is currently running.</summary>
public sealed class GameEventBtn : Widget
{
    public GameEventType gameEventType;
    public int subId;

    [SetByCode]
    public Action<GameEventType, int>? onClick;

    public void OnClickBtn() => onClick?.Invoke(gameEventType, subId);
}
