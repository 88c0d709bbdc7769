namespace Toybox.Engine.Tests;

public sealed class TweenSequenceTests
{
    readonly Transform thing;
    readonly List<string> events = [];

    public TweenSequenceTests()
    {
        World.Start();
        thing = new SceneObject().Transform;
    }

    [Fact]
    public void Parts_play_after_each_other_or_together_and_calls_come_in_their_order()
    {
        Tweening.Sequence(thing)
            .Append(Line(x: 1).WhenDone(() => events.Add("there")))
            .Join(thing.ScaleTo(2, .5f).WithEase(Ease.Linear))
            .Append(() => events.Add("call"))
            .Wait(1)
            .Append(Line(x: 5))
            .Insert(.25f, () => events.Add("early"))
            .WhenDone(() => events.Add("done"))
            .WhenKilled(() => events.Add("killed"));
        World.Simulate(.5f);
        Assert.Equal(.5f, MathF.Round(thing.Position.X, 3));
        Assert.Equal(2, thing.LocalScale.X);
        World.Simulate(1.5f);
        Assert.Equal(1, thing.Position.X);
        Assert.Equal(["early", "there", "call"], events);
        World.Simulate(.5f);
        Assert.Equal(3, thing.Position.X, .01f);
        World.Simulate(.5f);
        Assert.Equal(5, thing.Position.X);
        Assert.Equal(["early", "there", "call", "done", "killed"], events);
    }

    [Fact]
    public void A_row_in_a_row_starts_anew_in_every_pass()
    {
        var inner = Tweening.Sequence(thing).Append(Line(x: 2)).Append(() => events.Add("inner")).Append(Line(x: 3));
        Tweening.Sequence(thing).Append(Line(x: 1)).Append(inner).Repeat(2).WhenDone(() => events.Add("done"));
        World.Simulate(2.5f);
        Assert.Equal(2.5f, thing.Position.X, .01f);
        World.Simulate(1);
        Assert.Equal(.5f, thing.Position.X, .01f);
        World.Simulate(2.5f);
        Assert.Equal(3, thing.Position.X);
        Assert.Equal(["inner", "inner", "done"], events);
    }

    [Fact]
    public void To_and_fro_plays_all_parts_backwards()
    {
        Tweening.Sequence(thing).Append(Line(x: 1)).Append(() => events.Add("call")).Append(Line(x: 3)).Repeat(3, LoopMode.PingPong);
        World.Simulate(2.5f);
        Assert.Equal(2, thing.Position.X, .01f);
        World.Simulate(1);
        Assert.Equal(.5f, thing.Position.X, .01f);
        World.Simulate(1);
        Assert.Equal(.5f, thing.Position.X, .01f);
        World.Simulate(1.5f);
        Assert.Equal(3, thing.Position.X);
        Assert.Equal(["call", "call", "call"], events);
    }

    [Fact]
    public void An_ease_and_an_end_hold_for_the_whole_row()
    {
        var part = Line(x: 1).WhenKilled(() => events.Add("part"));
        var row = Tweening.Sequence(thing).Append(part).Append(Line(x: 2)).WithEase(Ease.InQuad)
            .WhenDone(() => events.Add("done")).WhenKilled(() => events.Add("row"));
        World.Simulate(1);
        Assert.Equal(.5f, thing.Position.X, .01f);
        Tweening.Kill(thing);
        World.Simulate(2);
        Assert.Equal(.5f, thing.Position.X, .01f);
        Assert.Equal(["row", "part"], events);
        Assert.False(row.IsAlive);
    }

    [Fact]
    public void A_row_that_is_finished_has_played_everything_to_its_end()
    {
        var row = Tweening.Sequence(thing).Append(Line(x: 1)).Append(() => events.Add("call")).Append(Line(x: 2)).Repeat(Tweener.Infinite);
        World.Simulate(.5f);
        row.CompleteNow();
        Assert.Equal(2, thing.Position.X);
        Assert.Equal("call", Assert.Single(events));
        Assert.Throws<InvalidOperationException>(() => Tweening.Sequence(thing).Append(Line(1).Repeat(Tweener.Infinite)));
    }

    Tweener Line(float x) => thing.MoveTo(1, x: x).WithEase(Ease.Linear);
}
