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
        BehaviourState open = CreateState("open");
        BehaviourState shut = CreateState("shut");

        machine.GoTo(open);
        machine.GoTo(open);
        World.Step();
        Assert.Equal(["enter open", "update open"], events);

        events.Clear();

        machine.GoTo(shut);
        Assert.Same(shut, machine.CurrentState);

        machine.GoTo(null);
        World.Step();
        Assert.Equal(["exit open", "enter shut", "exit shut"], events);

        BehaviourState CreateState(string name) => new(
            enter: () =>
            {
                Assert.NotNull(machine.CurrentState);
                events.Add($"enter {name}");
            },
            loop: () => events.Add($"update {name}"),
            exit: () => events.Add($"exit {name}"));
    }

    [Fact]
    public void Machine_can_have_no_state_or_a_state_without_callbacks()
    {
        World.Start();
        var machine = new SceneObject().Add<TestStateMachine>();
        World.Step();

        machine.GoTo(new());
        World.Step();
        machine.GoTo(null);

        Assert.Null(machine.CurrentState);
    }
}
