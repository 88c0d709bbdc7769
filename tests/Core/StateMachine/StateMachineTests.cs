using Quillmark.StateMachine;

namespace Toybox.Core.Tests;

public sealed class StateMachineTests
{
    sealed class TestStateMachine : StateMachine
    {
        public void GoTo(BehaviourState? state) => ChangeState(state);
    }

    [Fact]
    public void Old_state_is_exited_before_the_new_one_is_entered()
    {
        World.Start();
        var events = new List<string>();
        var machine = new SceneObject().Add<TestStateMachine>();
        BehaviourState CreateState(string name) => new(
            () => events.Add($"enter {name} {machine.CurrentState is not null}"),
            () => events.Add(name),
            () => events.Add($"exit {name}"));
        BehaviourState open = CreateState("open");
        BehaviourState shut = CreateState("shut");
        World.Step();
        machine.GoTo(open);
        machine.GoTo(open);
        World.Step();
        machine.GoTo(shut);
        machine.GoTo(null);
        World.Step();
        machine.GoTo(new());
        World.Step();
        machine.GoTo(null);
        Assert.Equal(["enter open True", "open", "exit open", "enter shut True", "exit shut"], events);
    }
}
