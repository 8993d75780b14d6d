using Karvex.Misc;

namespace Karvex.Battle.AI;

/// <summary>A state of fighting units that does nothing but what the derived class <typeparamref name="T"/> says.</summary>
public abstract class UnitState<T> : Singleton<T>, State<BattlePlayer> where T : class
{
    public virtual void Enter(BattlePlayer agent) { }

    public virtual void Execute(BattlePlayer agent) { }

    public virtual void Exit(BattlePlayer agent) { }

    public virtual bool OnMessage(BattlePlayer agent, Telegram msg) => false;
}
