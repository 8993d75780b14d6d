using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Leads to an event that runs at the moment.</summary>
public sealed class GameEventBtn : Widget
{
    public GameEventType gameEventType;
    public int subId;

    [SetByCode]
    public Action<GameEventType, int>? onClick;

    public void OnClickBtn() => onClick?.Invoke(gameEventType, subId);
}
