using static Karvex.Battle.BattleMainState;

namespace Karvex.Battle;

/// <summary>The phase of a battle. It only moves forwards, except when the next round starts or the report is sent again.</summary>
internal sealed class BattlePhase
{
    public BattleMainState State { get; private set; }

    /// <summary>Whether the board and the windows can be used.</summary>
    public bool IsSceneReady => State is not (PrevStart or Left);

    public bool IsRunOver => State >= Fought;

    /// <returns>False if the phase hasn't changed, because the change was requested too late or twice.</returns>
    public bool TryGo(BattleMainState next)
    {
        if (next <= State && (State, next) is not ((BattleFinish, Start) or (Unanswered, Reporting))) return false;
        State = next;
        return true;
    }
}
