/*
 * Checks how a state machine switches states and filters messages, and which battle messages reach
 * a unit. The first two tests drive one machine whose owner is a list of strings; each recorder
 * state appends its calls to that list, so joining it gives the exact order of calls. The last
 * test uses real units and the shared message dispatcher, and reads the result from the unit's
 * current state.
 */
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;

namespace Karvex.Tests.Battle;

public class StateMachineTests
{
    private readonly StateMachine<List<string>> machine = new();
    private readonly List<string> told = [];
    private readonly Recorder a = new("a"), b = new("b");

    public StateMachineTests() => machine.Owner = told;

    [Fact]
    public void A_state_machine_enters_its_current_state_again_only_if_forced()
    {
        machine.ChangeState(a, false);
        machine.ChangeState(a, false);
        machine.ChangeState(a, true);
        machine.ChangeState(b, false);
        machine.ChangePreviousState();
        // Changing to null leaves no trace, not even "-a", so the log ends with the "+a" from
        // returning to the previous state.
        machine.ChangeState(null, true);
        Assert.Equal("+a -a +a -a +b -b +a", string.Join(' ', told));
    }

    [Fact]
    public void The_global_state_of_a_state_machine_can_stop_messages_to_the_current_state()
    {
        machine.SetGlobalState(b);
        machine.SetCurrentState(a);
        // The recorder b returns true only for this type, which stops that message before a sees
        // it. The fear message gets false from b and goes on to a.
        b.Keeps = BattleMessageType.TIME_OUT_STUN;
        machine.HandleMessage(new(1, 1, BattleMessageType.TIME_OUT_STUN));
        machine.HandleMessage(new(1, 1, BattleMessageType.TIME_OUT_FEAR));
        Assert.Equal("bTIME_OUT_STUN bTIME_OUT_FEAR aTIME_OUT_FEAR", string.Join(' ', told));
    }

    [Fact]
    public void Battle_messages_reach_only_registered_units_that_are_alive()
    {
        var unit = new Skirmish().Add(1, TeamType.Blue, 1, 1);
        unit.ChangeState(StunState.Instance);
        MessageDispatcher.Instance.RemoveSender(unit);
        Send();
        Assert.IsType<StunState>(unit.GetCurrentState());
        MessageDispatcher.Instance.AddSender(unit);
        Send();
        Assert.IsType<FindAttackTargetState>(unit.GetCurrentState());

        unit.ChangeState(DeathState.Instance);
        // Even a forced change does not take a unit out of the death state.
        unit.ChangeState(IdleState.Instance, isChangeForce: true);
        Assert.IsType<DeathState>(unit.GetCurrentState());
        // No unit has the receiver id 10000, so this passes as long as dispatching does not throw.
        MessageDispatcher.Instance.DispatchMessage(0, 1, 10000, BattleMessageType.TIME_OUT_STUN);

        void Send() => MessageDispatcher.Instance.DispatchMessage(0, unit.Id, unit.Id, BattleMessageType.TIME_OUT_STUN);
    }

    private sealed class Recorder(string name) : State<List<string>>
    {
        public BattleMessageType Keeps;

        public void Enter(List<string> agent) => agent.Add("+" + name);

        public void Execute(List<string> agent) { }

        public void Exit(List<string> agent) => agent.Add("-" + name);

        public bool OnMessage(List<string> agent, Telegram msg)
        {
            agent.Add(name + msg.battleMessageType);
            return msg.battleMessageType == Keeps;
        }
    }
}
