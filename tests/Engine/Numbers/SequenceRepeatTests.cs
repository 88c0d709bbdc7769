namespace Toybox.Engine.Tests;

public sealed class SequenceRepeatTests
{
    readonly Transform target;
    readonly List<string> events = [];

    public SequenceRepeatTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    Tweener MoveTo(float x) => target.MoveTo(1, x: x).WithEase(Ease.Linear);

    [Fact]
    public void Nested_sequence_restarts_with_every_repetition()
    {
        var inner = Tweening.Sequence(target).Append(MoveTo(x: 2)).Append(() => events.Add("inner")).Append(MoveTo(x: 3));
        Tweening.Sequence(target).Append(MoveTo(x: 1)).Append(inner).Repeat(2).WhenDone(() => events.Add("done"));

        World.Simulate(2.5f);
        Assert.Equal(2.5f, target.Position.X, .01f);

        World.Simulate(1);
        Assert.Equal(.5f, target.Position.X, .01f);

        World.Simulate(2.5f);
        Assert.Equal(3, target.Position.X);
        Assert.Equal(["inner", "inner", "done"], events);
    }

    [Fact]
    public void Ping_pong_plays_the_sequence_backwards()
    {
        Tweening.Sequence(target)
            .Append(MoveTo(x: 1))
            .Append(() => events.Add("call"))
            .Append(MoveTo(x: 3))
            .Repeat(3, LoopMode.PingPong);

        World.Simulate(2.5f);
        Assert.Equal(2, target.Position.X, .01f);

        World.Simulate(1);
        Assert.Equal(.5f, target.Position.X, .01f);

        World.Simulate(1);
        Assert.Equal(.5f, target.Position.X, .01f);

        World.Simulate(1.5f);
        Assert.Equal(3, target.Position.X);
        Assert.Equal(["call", "call", "call"], events);
    }
}
