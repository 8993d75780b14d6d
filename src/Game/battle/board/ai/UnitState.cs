using Karvex.Misc;

namespace Karvex.Battle.AI;

/// <summary>Base class of the states of units. All methods do nothing by default. <typeparamref name="T"/> is the derived class.</summary>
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

    /// <summary>Makes the unit look for a target. Most states end by calling this method.</summary>
    protected static void SearchTarget(BattlePlayer agent) => agent.ChangeState(FindAttackTargetState.Instance);

    protected static void StopWalking(BattlePlayer agent) => agent.EnableAIPath(false);

    /// <summary>Stops the unit and makes it occupy a cell, so that other units walk around it.</summary>
    protected static void StandStill(BattlePlayer agent)
    {
        StopWalking(agent);
        agent.TakeFreeCell();
    }

    protected static void LeaveCell(BattlePlayer agent) => agent.SetOccupyNode(false);
}
