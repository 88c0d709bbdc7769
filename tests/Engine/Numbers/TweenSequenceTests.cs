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
    public void Sequence_rejects_a_part_that_never_ends() =>
        Assert.Throws<InvalidOperationException>(() => Tweening.Sequence(target).Append(MoveTo(x: 1).Repeat(Tweener.Infinite)));
}
