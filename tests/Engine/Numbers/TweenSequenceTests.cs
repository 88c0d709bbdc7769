/*
 * Builds sequences from one-second linear moves of a shared target and samples them at chosen
 * times. Append adds a part behind the earlier ones, Join runs one beside the previous part, and
 * Insert uses a time counted from the start of the sequence. A move starts from the position its
 * predecessor left, so the second one goes from 1 to 5. The constructor starts a new world for
 * each test.
 */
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

    [Fact]
    public void Parts_run_one_after_the_other()
    {
        Tweening.Sequence(target).Append(MoveInOneSecond(toX: 1)).Append(MoveInOneSecond(toX: 5));

        World.Simulate(.5f);
        Assert.Equal(.5f, target.Position.X, .0005f);

        World.Simulate(1);
        // Halfway through the second move: 1 + 4 * .5 = 3.
        Assert.Equal(3, target.Position.X, .01f);

        World.Simulate(.5f);
        Assert.Equal(5, target.Position.X);
    }

    [Fact]
    public void Joined_tween_runs_together_with_the_previous_part()
    {
        Tweening.Sequence(target)
            .Append(MoveInOneSecond(toX: 1))
            .Join(target.ScaleTo(2, seconds: .5f).WithEase(Ease.Linear));

        World.Simulate(.5f);

        // The joined scaling is finished here while the move is only halfway.
        Assert.Equal(.5f, target.Position.X, .0005f);
        Assert.Equal(2, target.LocalScale.X);
    }

    [Fact]
    public void Next_part_waits_for_the_longest_of_the_joined_parts()
    {
        Tweening.Sequence(target)
            .Append(MoveInOneSecond(toX: 1))
            .Join(target.ScaleTo(2, seconds: .5f).WithEase(Ease.Linear))
            .Append(MoveInOneSecond(toX: 5));

        World.Simulate(1.5f);

        // The second move starts after 1 second, when the longer part ends. Had it started with
        // the end of the scaling at .5 seconds, it would be at 5 by now.
        Assert.Equal(3, target.Position.X, .01f);
    }

    [Fact]
    public void Pause_delays_the_next_part()
    {
        Tweening.Sequence(target).Append(MoveInOneSecond(toX: 1)).Wait(1).Append(MoveInOneSecond(toX: 5));

        World.Simulate(2);
        // One second of moving and one of waiting have passed, so the second move has not changed
        // the position yet.
        Assert.Equal(1, target.Position.X);

        World.Simulate(.5f);
        Assert.Equal(3, target.Position.X, .01f);
    }

    [Fact]
    public void Callbacks_run_at_their_time_in_the_sequence()
    {
        Tweening.Sequence(target)
            .Append(MoveInOneSecond(toX: 1).WhenDone(() => events.Add("moved")))
            .Append(() => events.Add("appended"))
            .Append(MoveInOneSecond(toX: 5))
            .Insert(.25f, () => events.Add("inserted"))
            .WhenDone(() => events.Add("done"))
            .WhenEnded(() => events.Add("ended"));

        World.Simulate(.3f);
        // The inserted callback was added after the parts but runs first, since only its time of
        // .25 seconds counts.
        Assert.Equal(["inserted"], events);

        World.Simulate(1);
        // Both new events fall on the 1-second mark, where the part completes before the callback
        // behind it runs.
        Assert.Equal(["inserted", "moved", "appended"], events);

        World.Simulate(.7f);
        Assert.Equal(["inserted", "moved", "appended", "done", "ended"], events);
    }

    /// <summary>
    /// Nothing behind an endless part could ever run, so building the sequence must throw.
    /// </summary>
    [Fact]
    public void Sequence_rejects_a_part_that_never_ends() =>
        Assert.Throws<InvalidOperationException>(() => Tweening.Sequence(target).Append(MoveInOneSecond(toX: 1).Repeat(Tweener.Infinite)));

    Tweener MoveInOneSecond(float toX) => target.MoveTo(1, x: toX).WithEase(Ease.Linear);
}
