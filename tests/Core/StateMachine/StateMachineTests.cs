using Quillmark.StateMachine;

namespace Toybox.Core.Tests;

public sealed class StateMachineTests
{
    sealed class TestStateMachine : StateMachine
    {
        public void GoTo(BehaviourState? state) => ChangeState(state);
    }

    readonly List<string> events = [];
    readonly TestStateMachine machine;

    public StateMachineTests()
    {
        World.Start();
        machine = new SceneObject().Add<TestStateMachine>();
    }

    [Fact]
    public void Current_state_is_entered_once_and_updated_every_frame()
    {
        var open = CreateState("open");

        machine.GoTo(open);
        machine.GoTo(open);
        World.Step();

        Assert.Equal(["enter open", "update open"], events);
    }

    [Fact]
    public void Old_state_is_exited_before_the_new_one_is_entered()
    {
        var shut = CreateState("shut");
        machine.GoTo(CreateState("open"));
        events.Clear();

        machine.GoTo(shut);
        Assert.Same(shut, machine.CurrentState);

        machine.GoTo(null);
        World.Step();
        Assert.Equal(["exit open", "enter shut", "exit shut"], events);
    }

    [Fact]
    public void Machine_can_have_no_state_or_a_state_without_callbacks()
    {
        World.Step();

        machine.GoTo(new());
        World.Step();
        machine.GoTo(null);

        Assert.Null(machine.CurrentState);
    }

    BehaviourState CreateState(string name) => new(
        enter: () =>
        {
            Assert.NotNull(machine.CurrentState);
            events.Add($"enter {name}");
        },
        loop: () => events.Add($"update {name}"),
        exit: () => events.Add($"exit {name}"));
}
