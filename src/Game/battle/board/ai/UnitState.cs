using Karvex.Misc;

namespace Karvex.Battle.AI;

/// <summary>A state of fighting units that does nothing but what the derived class <typeparamref name="T"/> says.</summary>
public abstract class UnitState<T> : Singleton<T>, State<BattlePlayer> where T : class
{
    public virtual void Enter(BattlePlayer agent) { }

    public virtual void Execute(BattlePlayer agent) { }

    public virtual void Exit(BattlePlayer agent) { }

    public virtual bool OnMessage(BattlePlayer agent, Telegram msg)
    {
        React(agent, msg.battleMessageType);
        return false;
    }

    protected virtual void React(BattlePlayer agent, BattleMessageType message) { }

    /// <summary>Where most states lead when they end.</summary>
    protected static void SearchTarget(BattlePlayer agent) => agent.ChangeState(FindAttackTargetState.Instance);

    protected static void StopWalking(BattlePlayer agent) => agent.EnableAIPath(false);

    /// <summary>Stops and takes the cell under it, round which others then walk.</summary>
    protected static void StandStill(BattlePlayer agent)
    {
        StopWalking(agent);
        agent.TakeFreeCell();
    }

    protected static void LeaveCell(BattlePlayer agent) => agent.SetOccupyNode(false);
}
