using static Karvex.Battle.BattleMainState;

namespace Karvex.Battle;

/// <summary>Where a battle stands. It only goes forward, except that round follows round, and a report can be repeated.</summary>
internal sealed class BattlePhase
{
    public BattleMainState State { get; private set; }

    /// <summary>Board and windows can be used.</summary>
    public bool IsStanding => State is not (PrevStart or Left);

    public bool IsRunOver => State >= Fought;

    /// <returns>False when there is no way from here: whatever asked for it comes too late, or twice.</returns>
    public bool TryGo(BattleMainState next)
    {
        if (next <= State && (State, next) is not ((BattleFinish, Start) or (Unanswered, Reporting))) return false;
        State = next;
        return true;
    }
}
