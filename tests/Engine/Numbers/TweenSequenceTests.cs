namespace Toybox.Engine.Tests;

public sealed class TweenSequenceTests
{
    readonly Transform target;
    readonly List<string> events = [];

    public TweenSequenceTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    Tweener MoveTo(float x) => target.MoveTo(1, x: x).WithEase(Ease.Linear);

    [Fact]
    public void Tweens_and_callbacks_run_in_sequence_or_together()
    {
        Tweening.Sequence(target)
            .Append(MoveTo(x: 1).WhenDone(() => events.Add("there")))
            .Join(target.ScaleTo(2, seconds: .5f).WithEase(Ease.Linear))
            .Append(() => events.Add("call"))
            .Wait(1)
            .Append(MoveTo(x: 5))
            .Insert(.25f, () => events.Add("early"))
            .WhenDone(() => events.Add("done"))
            .WhenEnded(() => events.Add("killed"));
        World.Simulate(.5f);
        Assert.Equal(.5f, MathF.Round(target.Position.X, 3));
        Assert.Equal(2, target.LocalScale.X);

        World.Simulate(1.5f);
        Assert.Equal(1, target.Position.X);
        Assert.Equal(["early", "there", "call"], events);

        World.Simulate(.5f);
        Assert.Equal(3, target.Position.X, .01f);

        World.Simulate(.5f);
        Assert.Equal(5, target.Position.X);
        Assert.Equal(["early", "there", "call", "done", "killed"], events);
    }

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

    [Fact]
    public void Easing_and_killing_apply_to_the_whole_sequence()
    {
        var sequence = Tweening.Sequence(target)
            .Append(MoveTo(x: 1).WhenEnded(() => events.Add("part")))
            .Append(MoveTo(x: 2))
            .WithEase(Ease.InQuad)
            .WhenDone(() => events.Add("done"))
            .WhenEnded(() => events.Add("sequence"));
        World.Simulate(1);
        Assert.Equal(.5f, target.Position.X, .01f);

        Tweening.Kill(target);
        World.Simulate(2);
        Assert.Equal(.5f, target.Position.X, .01f);
        Assert.Equal(["sequence", "part"], events);
        Assert.False(sequence.IsAlive);
    }

    [Fact]
    public void Completing_a_sequence_runs_all_its_parts()
    {
        var sequence = Tweening.Sequence(target)
            .Append(MoveTo(x: 1))
            .Append(() => events.Add("call"))
            .Append(MoveTo(x: 2))
            .Repeat(Tweener.Infinite);
        World.Simulate(.5f);

        sequence.CompleteNow();

        Assert.Equal(2, target.Position.X);
        Assert.Equal("call", Assert.Single(events));
    }

    [Fact]
    public void Sequence_rejects_a_part_that_never_ends() =>
        Assert.Throws<InvalidOperationException>(() => Tweening.Sequence(target).Append(MoveTo(x: 1).Repeat(Tweener.Infinite)));
}
