namespace Toybox.Engine.Tests;

public sealed class TweenerTests
{
    readonly Transform thing;
    readonly List<string> events = [];

    public TweenerTests()
    {
        World.Start();
        thing = new SceneObject().Transform;
    }

    [Fact]
    public void It_sets_out_in_the_next_frame_and_arrives_exactly_and_on_time()
    {
        var to = new Vector3(.1f, .7f, -3.3f);
        var tween = LogEvents(thing.MoveTo(to, .5f));
        World.Simulate(.5f - Time.FrameSeconds);
        Assert.NotEqual(to, thing.Position);
        Assert.True(tween.IsAlive);
        World.Step();
        Assert.Equal(to, thing.Position);
        Assert.Equal(["started", "done", "killed"], events);
        Assert.False(tween.IsAlive);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void A_killed_one_stays_where_it_is_and_is_never_done()
    {
        LogEvents(thing.MoveTo(Vector3.UnitX, 1));
        thing.ScaleTo(2, 1).WithTag("size");
        World.Simulate(.5f);
        Tweening.Kill("size");
        World.Simulate(.1f);
        Assert.Equal(1.75f, thing.LocalScale.X, .01f);
        Tweening.Kill(thing);
        World.Simulate(1);
        Assert.Equal(.84f, thing.Position.X, .01f);
        Assert.Equal(["started", "killed"], events);
    }

    [Fact]
    public void It_dies_with_its_target_and_frees_what_was_held_for_it()
    {
        LogEvents(thing.MoveTo(Vector3.UnitX, 1));
        World.Simulate(.5f);
        thing.Object.Destroy();
        World.Simulate(1);
        Assert.Equal(["started", "killed"], events);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void A_callback_replaces_the_one_before_and_conditions_add_up()
    {
        bool holds = true;
        var tween = LogEvents(thing.MoveTo(Vector3.UnitX, 1)).WhenDone(() => events.Add("new")).While(() => true).While(() => holds);
        World.Simulate(.1f);
        holds = false;
        World.Step();
        Assert.False(tween.IsAlive);
        LogEvents(thing.MoveTo(Vector3.UnitY, 1)).WhenDone(() => events.Add("new"));
        Tweening.CompleteNow(thing);
        Assert.Equal(Vector3.UnitY, thing.Position);
        Assert.Equal(["started", "killed", "started", "new", "killed"], events);
    }

    [Fact]
    public void A_callback_that_fails_ends_only_its_call_and_a_move_that_fails_its_glide()
    {
        int errors = 0;
        Action<Log.Line> count = line => errors += line.Level == Log.Level.Exception ? 1 : 0;
        Log.LineWritten += count;
        LogEvents(thing.MoveTo(Vector3.UnitX, .1f)).WhenDone(() => throw new InvalidOperationException());
        Tweening.FromTo(thing, 0f, 1, .1f, _ => throw new InvalidOperationException());
        World.Simulate(.2f);
        Log.LineWritten -= count;
        Assert.Equal(2, errors);
        Assert.Equal(["started", "killed"], events);
    }

    [Fact]
    public void After_a_delay_it_starts_from_where_the_target_is_then()
    {
        thing.MoveTo(new(10, 0, 0), 1).After(.5f).WithEase(Ease.Linear);
        World.Simulate(.4f);
        thing.Position = new(8, 0, 0);
        World.Simulate(.6f);
        Assert.Equal(9, thing.Position.X, .01f);
    }

    [Theory]
    [InlineData(2, LoopMode.Restart, 10)]
    [InlineData(2, LoopMode.PingPong, 0)]
    [InlineData(3, LoopMode.PingPong, 10)]
    [InlineData(3, LoopMode.Incremental, 30)]
    public void It_repeats(int times, LoopMode loop, float end)
    {
        var tween = thing.MoveTo(new(10, 0, 0), .5f).Repeat(times, loop).WithEase(Ease.Linear);
        World.Simulate(.5f * times - .25f);
        Assert.Equal(loop == LoopMode.Incremental ? 25 : 5, thing.Position.X, .01f);
        World.Simulate(.25f);
        Assert.Equal(end, thing.Position.X);
        Assert.False(tween.IsAlive);
    }

    [Fact]
    public void Only_unscaled_ones_move_while_play_stands_still()
    {
        thing.MoveTo(Vector3.UnitX, .1f);
        thing.ScaleTo(3, .1f).IgnoreTimeScale();
        Time.Scale = 0;
        World.Simulate(.2f);
        Assert.Equal(0, thing.Position.X);
        Assert.Equal(3, thing.LocalScale.X);
    }

    [Fact]
    public void Turns_go_the_shortest_way_and_spins_count_whole_turns()
    {
        thing.EulerAngles = new(0, 350, 0);
        thing.RotateTo(new Vector3(0, 30, 0), 1).WithEase(Ease.Linear);
        World.Simulate(.75f);
        Assert.Equal(20, thing.EulerAngles.Y, .1f);
        World.Simulate(.25f);
        thing.SpinLocalTo(new(0, 30 + 720, 0), 1).WithEase(Ease.Linear);
        World.Simulate(.25f);
        Assert.Equal(210, thing.EulerAngles.Y, .1f);
        World.Simulate(.5f);
        Assert.Equal(210, thing.EulerAngles.Y, .1f);
        World.Simulate(.25f);
        thing.SpinBy(new(0, 360, 0), 1).WithEase(Ease.Linear);
        World.Simulate(.5f);
        Assert.Equal(210, thing.EulerAngles.Y, .1f);
    }

    [Fact]
    public void Jumps_reach_their_height_between_their_landings()
    {
        thing.JumpTo(new(4, 2, 0), height: 1, seconds: 1, count: 2);
        World.Simulate(.25f);
        Assert.True(Vector3.Distance(new(1, 1.5f, 0), thing.Position) < .01f);
        World.Simulate(.25f);
        Assert.True(Vector3.Distance(new(2, 1, 0), thing.Position) < .01f);
        World.Simulate(.5f);
        Assert.Equal(new(4, 2, 0), thing.Position);
    }

    [Fact]
    public void What_is_punched_or_shaken_swings_within_its_strength_and_returns_to_its_place()
    {
        var position = new Vector3(1, 2, 3);
        var rotation = Angle.Euler(10, 20, 30);
        thing.Position = position;
        thing.Rotation = rotation;
        thing.PunchPosition(new(0, 2, 0), 1, vibrato: 6, elasticity: .5f);
        thing.PunchScale(new(1), .5f, vibrato: 2);
        thing.PunchAroundAxis(thing.Forward, 25, 1);
        float low = 2;
        float height = 2;
        float small = 1;
        float large = 1;
        float tilt = 0;
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            low = MathF.Min(low, thing.Position.Y);
            height = MathF.Max(height, thing.Position.Y);
            small = MathF.Min(small, thing.LocalScale.X);
            large = MathF.Max(large, thing.LocalScale.X);
            tilt = MathF.Max(tilt, Angle.Between(rotation, thing.Rotation));
        }
        Assert.Equal(4, height, .1f);
        Assert.InRange(low, 1, 1.5f);
        Assert.Equal(1, small);
        Assert.Equal(2, MathF.Round(large, 1));
        Assert.Equal(25, tilt, 1.5f);
        Assert.Equal(position, thing.Position);
        Assert.Equal(Vector3.One, thing.LocalScale);
        Assert.Equal(0, Angle.Between(rotation, thing.Rotation), .1f);

        thing.ShakePosition(new(.1f, 0, 0), 1);
        thing.ShakeRotation(new(0, 0, 10), 1, randomness: 10, fades: false);
        float far = 0;
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            far = MathF.Max(far, MathF.Abs(thing.Position.X - 1));
            Assert.Equal(2, thing.Position.Y);
            Assert.Equal(3, thing.Position.Z);
            Assert.InRange(Angle.Between(rotation, thing.Rotation), 0, 10.1f);
        }
        Assert.InRange(far, .03f, .1001f);
        Assert.Equal(position, thing.Position);
        Assert.Equal(0, Angle.Between(rotation, thing.Rotation), .1f);
    }

    [Fact]
    public void A_line_that_is_tied_to_a_knocked_thing_goes_along_with_it()
    {
        var line = new SceneObject("Line").Add<LineRenderer>(line => line.AttachEnds(new SceneObject("Hook").Transform, thing));
        thing.PunchPosition(new(0, 3, 0), 1);
        World.Simulate(.05f);
        Assert.True(thing.Position.Y > .5f);
        Assert.Equal(thing.Position.Y, line.Bounds.Max.Y, .1f);
    }

    [Fact]
    public void However_often_a_thing_is_knocked_and_whatever_moves_it_meanwhile_nothing_is_left_of_it()
    {
        for (int tap = 0; tap < 20; tap++)
        {
            thing.PunchPosition(Vector3.UnitY, 1);
            thing.PunchScale(new(.5f), 1);
            thing.PunchRotation(new(0, 0, 30), 1);
            thing.ShakePosition(Vector3.One, 1);
            World.Simulate(.13f);
            Assert.InRange(thing.LocalScale.X, .4f, 1.6f);
        }
        // Somebody puts it onto a tray, and catches it there.
        thing.SetParent(new SceneObject("Tray").Transform, keepWorld: false);
        thing.LocalPosition = new(0, 2, 0);
        World.Simulate(.1f);
        Assert.NotEqual(new(0, 2, 0), thing.LocalPosition);
        Tweening.Kill(thing);
        World.Step();
        Assert.Equal(new Vector3(0, 2, 0), thing.LocalPosition);
        Assert.Equal(Vector3.One, thing.LocalScale);
        Assert.True(thing.LocalRotation.IsIdentity);
    }

    [Fact]
    public void What_drives_on_between_two_frames_does_not_sink_by_knocks()
    {
        for (int tap = 0; tap < 20; tap++)
        {
            thing.Nudge();
            World.Simulate(.1f);
            thing.Position = thing.Position with { X = tap };
        }
        World.Simulate(1);
        Assert.Equal(0, Vector3.Distance(new(19, 0, 0), thing.Position), 1e-3f);
    }

    [Fact]
    public void A_path_is_walked_evenly_with_the_chosen_side_ahead_and_tells_its_points()
    {
        var reached = new List<int>();
        thing.MoveAlong([new(1, 0, 0), new(1, 0, 3)], 1, isStraight: true)
            .LookAhead(front: -Vector3.UnitX).WhenReached(reached.Add).WithEase(Ease.Linear);
        World.Simulate(.25f);
        Assert.True(Vector3.Distance(Vector3.UnitX, thing.Position) < .01f);
        World.Simulate(.5f);
        Assert.True(Vector3.Distance(new(1, 0, 2), thing.Position) < .01f);
        Assert.True(Vector3.Distance(Vector3.UnitZ, -thing.Right) < .01f);
        Assert.Equal([0, 1], reached);
        World.Simulate(.25f);
        Assert.Equal([0, 1, 2], reached);

        var route = new Spline([Vector3.Zero, new(1, 1, 0), new(2, 0, 0)]);
        Assert.True(Vector3.Distance(new(1, 1, 0), route.Evaluate(route.ProgressAt(1))) < 1e-4f);
        Assert.Equal(Vector3.Distance(route.Evaluate(.1f), route.Evaluate(.2f)),
            Vector3.Distance(route.Evaluate(.5f), route.Evaluate(.6f)), .01f);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.33f)]
    [InlineData(0)]
    [InlineData(-1)]
    public void A_value_over_time_starts_at_0_in_the_call_and_tells_1_once(float seconds)
    {
        var shares = new List<float>();
        int countWhenDone = 0;
        Tweening.OverTime(thing, seconds, shares.Add, () => countWhenDone = shares.Count);
        Assert.Equal(seconds > 0 ? 0 : 1, Assert.Single(shares));
        World.Simulate(.5f);
        Assert.Equal(shares.Order(), shares);
        Assert.Equal(shares.Count, shares.Distinct().Count());
        Assert.Equal(1, shares[^1]);
        Assert.Equal(shares.Count, countWhenDone);
    }

    [Fact]
    public void Running_glides_allocate_nothing()
    {
        for (int i = 0; i < 100; i++)
        {
            var target = new SceneObject().Transform;
            target.MoveTo(Vector3.One, 1).Repeat(Tweener.Infinite, LoopMode.PingPong);
            target.PunchRotation(new(0, 0, 20), 1).Repeat(Tweener.Infinite);
            Tweening.Sequence(target).Append(target.ScaleTo(2, .1f)).Append(target.ScaleTo(1, .1f)).Repeat(Tweener.Infinite);
        }
        World.Simulate(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Tweens.Step();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    Tweener LogEvents(Tweener tween) =>
        tween.WhenStarted(() => events.Add("started")).WhenDone(() => events.Add("done")).WhenKilled(() => events.Add("killed"));

    [Fact]
    public void A_paused_glide_goes_on_from_where_it_stood()
    {
        var owner = new SceneObject("Owner");
        float value = 0;
        var tween = Tweening.FromTo(owner, 0, 1, 1, now => value = now).WithEase(Ease.Linear);
        World.Simulate(.5f);
        Tweening.Pause(owner);
        World.Simulate(2);
        Assert.Equal(.5f, value, .02f);
        Tweening.Resume(owner);
        World.Simulate(.25f);
        Assert.Equal(.75f, value, .02f);
        Assert.True(tween.IsAlive);
    }
}
