using Quillmark.StateMachine;

namespace Toybox.Core.Tests;

public sealed class StateMachineTests
{
    sealed class Door : StateMachine
    {
        public void Go(BehaviourState? state) => ChangeState(state);
    }

    [Fact]
    public void One_state_is_left_before_the_next_is_entered()
    {
        World.Start();
        var told = new List<string>();
        var door = new SceneObject().Add<Door>();
        BehaviourState State(string name) =>
            new(() => told.Add($"enter {name} {door.CurrentState is not null}"), () => told.Add(name), () => told.Add($"exit {name}"));
        BehaviourState open = State("open");
        BehaviourState shut = State("shut");
        World.Step();
        door.Go(open);
        door.Go(open);
        World.Step();
        door.Go(shut);
        door.Go(null);
        World.Step();
        door.Go(new());
        World.Step();
        door.Go(null);
        Assert.Equal(["enter open True", "open", "exit open", "enter shut True", "exit shut"], told);
    }
}
