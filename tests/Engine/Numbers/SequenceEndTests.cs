namespace Toybox.Engine.Tests;

public sealed class SequenceEndTests
{
    readonly Transform target;
    readonly List<string> events = [];

    public SequenceEndTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    Tweener MoveTo(float x) => target.MoveTo(1, x: x).WithEase(Ease.Linear);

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
}
