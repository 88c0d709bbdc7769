/*
 * Tests tweens from start to end: callbacks, killing, timing, rotation, paths, punches, shakes and
 * memory use. Most tests start a tween on the shared target, let World.Simulate or World.Step
 * advance the time, and then compare the target with values worked out by hand. xUnit creates an
 * instance per test, so the constructor gives each one a new world, a target at the origin and an
 * empty event list. Where no ease is set, the expected values follow 1 - (1 - t)², and tests that
 * need values proportional to time choose Ease.Linear.
 */
namespace Toybox.Engine.Tests;

public sealed class TweenerTests
{
    readonly Transform target;
    readonly List<string> events = [];

    public TweenerTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    /// <summary>
    /// Returns the tween so that calls can be chained. A later WhenDone on the result replaces the
    /// "done" entry, which some tests rely on.
    /// </summary>
    Tweener LogEvents(Tweener tween) =>
        tween.WhenStarted(() => events.Add("started")).WhenDone(() => events.Add("done")).WhenEnded(() => events.Add("killed"));

    [Fact]
    public void Tween_starts_in_the_next_frame_and_ends_exactly_on_time()
    {
        var to = new Vector3(.1f, .7f, -3.3f);
        var tween = LogEvents(target.MoveTo(to, seconds: .5f));

        // One frame is left, so the tween must still be alive and short of its end.
        World.Simulate(.5f - Time.FrameSeconds);
        Assert.NotEqual(to, target.Position);
        Assert.True(tween.IsAlive);

        World.Step();
        // Compares without a tolerance: the last frame has to set the end value itself, not a
        // rounded interpolation.
        Assert.Equal(to, target.Position);
        Assert.Equal(["started", "done", "killed"], events);
        Assert.False(tween.IsAlive);
        // A finished tween must also leave the global list, not only report that it is dead.
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void Killed_tween_stops_without_completing()
    {
        LogEvents(target.MoveTo(Vector3.UnitX, seconds: 1));
        target.ScaleTo(2, seconds: 1).WithTag("size");

        World.Simulate(.5f);
        Tweening.Kill("size");
        World.Simulate(.1f);
        // The tag stopped the scaling at half time, at 1 + (1 - .5²) = 1.75. It would have reached
        // 1.84 in the meantime.
        Assert.Equal(1.75f, target.LocalScale.X, .01f);

        Tweening.Kill(target);
        World.Simulate(1);
        // The move was not tagged and ran on for .6 seconds in total: 1 - .4² = .84.
        Assert.Equal(.84f, target.Position.X, .01f);
        Assert.Equal(["started", "killed"], events);
    }

    [Fact]
    public void Tween_is_killed_when_its_target_is_destroyed()
    {
        LogEvents(target.MoveTo(Vector3.UnitX, seconds: 1));
        World.Simulate(.5f);
        // Nobody kills the tween here, so it has to notice the missing target itself when the
        // world goes on.
        target.Object.Destroy();
        World.Simulate(1);

        Assert.Equal(["started", "killed"], events);
        Assert.Equal(0, Tweens.Count);
    }

    [Fact]
    public void Tween_is_killed_when_one_of_its_conditions_is_false()
    {
        bool isReady = true;
        // The first condition stays true, so the test fails if only one of the two is checked and
        // it is the first.
        var tween = LogEvents(target.MoveTo(Vector3.UnitX, seconds: 1)).While(() => true).While(() => isReady);
        World.Simulate(.1f);

        isReady = false;
        World.Step();

        Assert.False(tween.IsAlive);
        Assert.Equal(["started", "killed"], events);
    }

    [Fact]
    public void Second_completion_callback_replaces_the_first()
    {
        LogEvents(target.MoveTo(Vector3.UnitY, seconds: 1)).WhenDone(() => events.Add("new"));

        // Runs before any frame, so the tween has to start, complete and end within this call.
        Tweening.CompleteNow(target);

        Assert.Equal(Vector3.UnitY, target.Position);
        Assert.Equal(["started", "new", "killed"], events);
    }

    [Fact]
    public void Exception_in_a_callback_is_logged_and_one_in_a_setter_also_kills_the_tween()
    {
        int errors = 0;
        // A named function is needed so that the same handler can be removed from the static event
        // below.
        void CountExceptions(Log.Line line) => errors += line.Level == Log.Level.Exception ? 1 : 0;
        Log.LineWritten += CountExceptions;
        // This callback takes the place of the one that logs "done", so "done" is missing from the
        // events although the tween completes.
        LogEvents(target.MoveTo(Vector3.UnitX, seconds: .1f)).WhenDone(() => throw new InvalidOperationException());
        Tweening.FromTo(target, 0f, 1, seconds: .1f, _ => throw new InvalidOperationException());

        World.Simulate(.2f);
        Log.LineWritten -= CountExceptions;

        // One exception comes from each tween. A setter that kept running would throw in each
        // frame and raise the count.
        Assert.Equal(2, errors);
        Assert.Equal(["started", "killed"], events);
    }

    [Fact]
    public void Delayed_tween_starts_from_the_current_value()
    {
        target.MoveTo(new(10, 0, 0), seconds: 1).After(.5f).WithEase(Ease.Linear);
        World.Simulate(.4f);
        // Moves the target during the delay, .1 seconds before the tween starts.
        target.Position = new(8, 0, 0);
        World.Simulate(.6f);

        // Half of the way from 8 to 10 is done. Starting from the old position 0 would give 5.
        Assert.Equal(9, target.Position.X, .01f);
    }

    [Theory]
    [InlineData(2, LoopMode.Restart, 10)]
    [InlineData(2, LoopMode.PingPong, 0)]
    [InlineData(3, LoopMode.PingPong, 10)]
    [InlineData(3, LoopMode.Incremental, 30)]
    public void Tween_repeats(int times, LoopMode loop, float end)
    {
        var tween = target.MoveTo(new(10, 0, 0), seconds: .5f).Repeat(times, loop).WithEase(Ease.Linear);

        // Two runs last 1 second and three last 1.5, so this stops .25 seconds before the end, in
        // the middle of the last run.
        World.Simulate(.5f * times - .25f);
        // Incremental runs continue from the previous end: 0 to 10, 10 to 20, 20 to 30. In the
        // other modes, the middle is 5 in both directions.
        float lastMiddle = loop == LoopMode.Incremental ? 25 : 5;
        Assert.Equal(lastMiddle, target.Position.X, .01f);

        World.Simulate(.25f);
        Assert.Equal(end, target.Position.X);
        Assert.False(tween.IsAlive);
    }

    [Fact]
    public void Unscaled_tween_ignores_the_time_scale()
    {
        target.MoveTo(Vector3.UnitX, seconds: .1f);
        target.ScaleTo(3, seconds: .1f).IgnoreTimeScale();
        // Set after both tweens are created, so the scale must be read while they run.
        Time.Scale = 0;

        World.Simulate(.2f);

        Assert.Equal(0, target.Position.X);
        Assert.Equal(3, target.LocalScale.X);
    }

    [Fact]
    public void Rotation_takes_the_shorter_direction()
    {
        target.EulerAngles = new(0, 350, 0);
        target.RotateTo(new Vector3(0, 30, 0), seconds: 1).WithEase(Ease.Linear);

        World.Simulate(.75f);
        // 30 of the 40 degrees from 350 up to 390 are done. The long way round would go down
        // through 180.
        Assert.Equal(20, target.EulerAngles.Y, .1f);

        World.Simulate(.25f);
        Assert.Equal(30, target.EulerAngles.Y, .1f);
    }

    [Fact]
    public void Spin_includes_full_turns()
    {
        target.EulerAngles = new(0, 30, 0);

        // 750 is the same orientation as 30, so a rotation along the shorter way would not move at
        // all.
        target.SpinLocalTo(new(0, 30 + 720, 0), seconds: 1).WithEase(Ease.Linear);
        World.Simulate(.25f);
        Assert.Equal(30 + 180, target.EulerAngles.Y, .1f);

        World.Simulate(.5f);
        // 540 of the 720 degrees are done, one full turn more than at the first check.
        Assert.Equal(30 + 180, target.EulerAngles.Y, .1f);

        World.Simulate(.25f);

        target.SpinBy(new(0, 360, 0), seconds: 1).WithEase(Ease.Linear);
        World.Simulate(.5f);
        // The first spin ended at 750, which reads as 30, and half of the new turn adds 180.
        Assert.Equal(30 + 180, target.EulerAngles.Y, .1f);
    }

    [Fact]
    public void Jump_reaches_its_height_between_landings()
    {
        target.JumpTo(new(4, 2, 0), height: 1, seconds: 1, count: 2);
        World.Simulate(.25f);
        // The climb to 2 has reached .5 after a quarter of the time, and the top of the first jump
        // adds 1.
        Assert.True(Vector3.Distance(new(1, 1.5f, 0), target.Position) < .01f);

        World.Simulate(.25f);
        // The first landing lies halfway along the line to the end, with no jump height added.
        Assert.True(Vector3.Distance(new(2, 1, 0), target.Position) < .01f);

        World.Simulate(.5f);
        Assert.Equal(new(4, 2, 0), target.Position);
    }

    [Fact]
    public void Punch_reaches_its_strength_and_returns_to_the_start()
    {
        var position = new Vector3(1, 2, 3);
        var rotation = Angle.Euler(10, 20, 30);
        target.Position = position;
        target.Rotation = rotation;
        var heights = new List<float>();
        var scales = new List<float>();
        var tilts = new List<float>();

        target.PunchPosition(new(0, 2, 0), seconds: 1, vibrato: 6, elasticity: .5f);
        target.PunchScale(new(1), seconds: .5f, vibrato: 2);
        target.PunchAroundAxis(target.Forward, 25, seconds: 1);
        // The steps have to cover the full second of the longest punches, as the checks below
        // expect them to be over.
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            heights.Add(target.Position.Y);
            scales.Add(target.LocalScale.X);
            tilts.Add(Angle.Between(rotation, target.Rotation));
        }

        // The punch of 2 is added to the starting height of 2.
        Assert.Equal(2 + 2, heights.Max(), .1f);
        // The swing back goes below the start, but by no more than the elasticity of .5 times the
        // strength: 2 - 1 = 1.
        Assert.InRange(heights.Min(), 1, 1.5f);
        // With a vibrato of 2, the scale only swings out and back, and never gets smaller than at
        // the start.
        Assert.Equal(1, scales.Min());
        Assert.Equal(2, MathF.Round(scales.Max(), 1));
        // Frames may miss the exact peak, so the tolerance is wider here.
        Assert.Equal(25, tilts.Max(), 1.5f);
        // Position and scale must return exactly, while the angle between two rotations needs a
        // tolerance for rounding.
        Assert.Equal(position, target.Position);
        Assert.Equal(Vector3.One, target.LocalScale);
        Assert.Equal(0, Angle.Between(rotation, target.Rotation), .1f);
    }

    [Fact]
    public void Shake_stays_within_its_strength_and_returns_to_the_start()
    {
        var position = new Vector3(1, 2, 3);
        var rotation = Angle.Euler(10, 20, 30);
        target.Position = position;
        target.Rotation = rotation;
        float maxDistance = 0;

        target.ShakePosition(new(.1f, 0, 0), seconds: 1);
        target.ShakeRotation(new(0, 0, 10), seconds: 1, randomness: 10, fades: false);
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            maxDistance = MathF.Max(maxDistance, MathF.Abs(target.Position.X - position.X));
            // The strength is 0 on these axes, so they must not change even by rounding.
            Assert.Equal(position.Y, target.Position.Y);
            Assert.Equal(position.Z, target.Position.Z);
            Assert.InRange(Angle.Between(rotation, target.Rotation), 0, 10.1f);
        }

        // The lower limit makes the test fail if the shake hardly moves the target.
        Assert.InRange(maxDistance, .03f, .1001f);
        Assert.Equal(position, target.Position);
        Assert.Equal(0, Angle.Between(rotation, target.Rotation), .1f);
    }

    [Fact]
    public void Line_stays_attached_to_a_punched_object()
    {
        // The hook stays at the origin, so the top of the line's bounds follows the end at the
        // target.
        var line =
            new SceneObject(name: "Line").Add<LineRenderer>(line => line.AttachEnds(new SceneObject(name: "Hook").Transform, target));

        target.PunchPosition(new(0, 3, 0), seconds: 1);
        World.Simulate(.05f);

        Assert.True(target.Position.Y > .5f);
        // The line has to use the punched position of the same frame, not the resting position.
        Assert.Equal(target.Position.Y, line.Bounds.Max.Y, .1f);
    }

    [Fact]
    public void Overlapping_punches_and_shakes_leave_no_offset()
    {
        // A tap comes every .13 seconds and each tween lasts 1 second, so up to eight of each kind
        // overlap.
        for (int tap = 0; tap < 20; tap++)
        {
            target.PunchPosition(Vector3.UnitY, seconds: 1);
            target.PunchScale(new(.5f), seconds: 1);
            target.PunchRotation(new(0, 0, 30), seconds: 1);
            target.ShakePosition(Vector3.One, seconds: 1);
            World.Simulate(.13f);
            // One punch reaches 1.5. Offsets that simply added up would soon leave this range.
            Assert.InRange(target.LocalScale.X, .4f, 1.6f);
        }

        // The remaining offsets of the tweens must not affect a new parent and position.
        var newPosition = new Vector3(0, 2, 0);
        target.SetParent(new SceneObject(name: "Tray").Transform, keepWorld: false);
        target.LocalPosition = newPosition;
        World.Simulate(.1f);
        // Proves that a shake or punch is still running, as the checks after the kill would
        // otherwise show nothing.
        Assert.NotEqual(newPosition, target.LocalPosition);

        Tweening.Kill(target);
        // The offsets only have to be gone after the next step, not directly after the kill.
        World.Step();
        Assert.Equal(newPosition, target.LocalPosition);
        Assert.Equal(Vector3.One, target.LocalScale);
        Assert.True(target.LocalRotation.IsIdentity);
    }

    [Fact]
    public void Nudges_do_not_displace_a_moving_object()
    {
        for (int tap = 0; tap < 20; tap++)
        {
            target.Nudge();
            World.Simulate(.1f);
            // Writes back a position read during a nudge, so the nudge's current offset must not
            // become part of the resting position.
            target.Position = target.Position with { X = tap };
        }
        World.Simulate(1);
        // Only the last assigned X of 19 may remain once the nudges have ended.
        Assert.Equal(0, Vector3.Distance(new(19, 0, 0), target.Position), 1e-3f);
    }

    [Fact]
    public void Path_has_constant_speed_and_reports_its_points()
    {
        var reachedPoints = new List<int>();
        target.MoveAlong([new(1, 0, 0), new(1, 0, 3)], seconds: 1, isStraight: true)
            .FacePath(forward: -Vector3.UnitX)
            .WhenPointReached(reachedPoints.Add)
            .WithEase(Ease.Linear);

        World.Simulate(.25f);
        // The first segment is 1 of 4 units long, so constant speed reaches its end after a
        // quarter of the time.
        Assert.True(Vector3.Distance(Vector3.UnitX, target.Position) < .01f);

        World.Simulate(.5f);
        Assert.True(Vector3.Distance(new(1, 0, 2), target.Position) < .01f);
        Assert.True(Vector3.Distance(Vector3.UnitZ, -target.Right) < .01f);
        // Index 0 is the start, and the last point is not reached yet.
        Assert.Equal([0, 1], reachedPoints);

        World.Simulate(.25f);
        Assert.Equal([0, 1, 2], reachedPoints);
    }

    [Fact]
    public void Path_in_a_repeated_sequence_reports_each_point_once_per_run()
    {
        var reachedPoints = new List<int>();
        var path = target.MoveAlong([new(1, 0, 0)], seconds: 1, isStraight: true).WhenPointReached(reachedPoints.Add);
        Tweening.Sequence(target).Append(path.Repeat(2, LoopMode.PingPong)).Repeat(2);

        // Two runs of two seconds each end before this, so the extra second would reveal late
        // reports.
        World.Simulate(5);

        Assert.Equal([0, 1, 0, 1], reachedPoints);
    }

    [Fact]
    public void Spline_goes_through_its_points_at_constant_speed()
    {
        var spline = new Spline([Vector3.Zero, new(1, 1, 0), new(2, 0, 0)]);
        Assert.True(Vector3.Distance(new(1, 1, 0), spline.Evaluate(spline.ProgressAt(1))) < 1e-4f);

        float earlyDistance = Vector3.Distance(spline.Evaluate(.1f), spline.Evaluate(.2f));
        float lateDistance = Vector3.Distance(spline.Evaluate(.5f), spline.Evaluate(.6f));
        // Equal steps in progress must cover about the same distance in different places on the
        // curve.
        Assert.Equal(earlyDistance, lateDistance, .01f);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.33f)]
    [InlineData(0)]
    [InlineData(-1)]
    public void Progress_starts_at_0_immediately_and_reaches_1_once(float seconds)
    {
        var values = new List<float>();
        int countWhenDone = 0;
        Tweening.OverTime(target, seconds, values.Add, () => countWhenDone = values.Count);
        // Also checks that exactly one value arrived before the first frame: 0, or 1 if there is
        // no duration.
        Assert.Equal(seconds > 0 ? 0 : 1, Assert.Single(values));

        World.Simulate(.5f);
        // Rising values without duplicates rule out a second 1 after the tween has completed.
        Assert.Equal(values.Order(), values);
        Assert.Equal(values.Count, values.Distinct().Count());
        Assert.Equal(1, values[^1]);
        Assert.Equal(values.Count, countWhenDone);
    }

    [Fact]
    public void Running_tweens_do_not_allocate()
    {
        for (int i = 0; i < 100; i++)
        {
            var animated = new SceneObject().Transform;
            animated.MoveTo(Vector3.One, seconds: 1).Repeat(Tweener.Infinite, LoopMode.PingPong);
            animated.PunchRotation(new(0, 0, 20), seconds: 1).Repeat(Tweener.Infinite);
            Tweening.Sequence(animated).Append(animated.ScaleTo(2, seconds: .1f)).Append(animated.ScaleTo(1, seconds: .1f))
                .Repeat(Tweener.Infinite);
        }
        // Gets the one-time work of starting out of the way, including that of both parts of the
        // sequences.
        World.Simulate(1);

        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        // Steps only the tweens instead of the world, so that other systems cannot add to the
        // count.
        for (int i = 0; i < 100; i++) Tweens.Step();

        Assert.Equal(allocatedBefore, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void Paused_tween_continues_from_the_same_value()
    {
        var owner = new SceneObject(name: "Owner");
        float value = 0;
        var tween = Tweening.FromTo(owner, 0, 1, seconds: 1, current => value = current).WithEase(Ease.Linear);

        World.Simulate(.5f);
        Tweening.Pause(owner);
        World.Simulate(2);
        // The pause is longer than the tween itself, so a clock that kept running would have
        // finished it.
        Assert.Equal(.5f, value, .02f);

        Tweening.Resume(owner);
        World.Simulate(.25f);
        // Another quarter of a second continues from .5, without making up for the paused time.
        Assert.Equal(.75f, value, .02f);
        Assert.True(tween.IsAlive);
    }
}
