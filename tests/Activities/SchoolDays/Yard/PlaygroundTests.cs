namespace Mobbi.SchoolDays.Tests;

public sealed class PlaygroundTests : YardFixture
{
    [Fact]
    public void A_child_alone_on_the_see_saw_can_be_thrown_up_again_as_soon_as_it_sits()
    {
        var seeSaw = Yard.seeSaw;
        var kid = Yard.kids[0];
        kid.AttachToPoint(seeSaw.leftBench);
        play.Wait(2);
        for (int i = 0; i < 2; i++)
        {
            seeSaw.OnTouched();
            play.WaitUntil(() => !kid.IsAttached, timeout: .5f);
            play.WaitUntil(() => kid.AttachPoint == seeSaw.leftBench, timeout: 1);
        }
    }

    [Fact]
    public void A_kid_dropped_in_front_of_a_raised_bench_sits_down_on_it()
    {
        var raisedBench = Yard.seeSaw.rightBench;
        Yard.kids[0].AttachToPoint(Yard.seeSaw.leftBench);
        play.Wait(2);

        var kid = Yard.kids[2];
        var finger = play.Touch(play.GetTouchPoint(kid.Object.Name));
        var benchPixel = Camera.Main!.ToScreen(raisedBench.Transform.Position).AsVector2();
        finger.MoveTo(benchPixel).Wait(.5f).Lift().Wait(.1f);

        Assert.Equal(raisedBench, kid.AttachPoint);
    }

    [Fact]
    public void A_kid_dragged_past_the_see_saw_to_the_swing_gets_there()
    {
        var kid = Yard.kids[2];
        var grip = Vector3.UnitY * .6f;

        play.Touch(kid.Transform.Position + grip)
            .MoveTo(Yard.seeSaw.rightBench.Transform.Position + grip)
            .MoveTo(Yard.swing.attachPoint.Transform.Position + grip).Wait(.3f).Lift();

        Assert.Equal(Yard.swing.attachPoint, kid.AttachPoint);
    }

    [Fact]
    public void After_a_ride_on_the_slide_all_kids_stand_where_they_stood_before()
    {
        var startPositions = Yard.kids.ConvertAll(static kid => (Kid: kid, Position: kid.Transform.Position));

        Yard.kids[1].AttachToPoint(Yard.whaleSlide.slideAttachpoint);
        play.Wait(12);

        Assert.All(startPositions, static start => Assert.InRange(Vector3.Distance(start.Position, start.Kid.Transform.Position), 0, .4f));
    }

    [Fact]
    public void Tapping_a_kid_on_the_slide_does_not_leave_it_in_the_air()
    {
        var kid = Yard.kids[0];
        kid.AttachToPoint(Yard.whaleSlide.slideAttachpoint);
        play.WaitUntil(() => kid.CurrentState is SlideAlongPathState, timeout: 3).Tap(kid.Object.Name);

        play.WaitUntil(() => kid.CurrentState is BounceOnButtState, timeout: 2);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.02f)]
    public void A_kid_who_is_tapped_again_and_again_still_gets_to_the_equipment(float slip)
    {
        var kid = Yard.kids[2];
        play.Wait(3);
        double endTime = Time.Now + 6;
        while (Time.Now < endTime && !HasArrived()) Tap();
        Assert.True(HasArrived());

        void Tap()
        {
            var finger = play.Touch(kid.Name);
            finger.MoveTo(finger.Position.Add(x: slip * Screen.Height), seconds: .1f).Lift().Wait(.05f);
        }

        bool HasArrived() => kid.CurrentPlaygroundArea != Tottle_BELL.PlaygroundArea.None;
    }

    [Fact]
    public void A_kid_sent_to_a_moving_swing_waits_and_does_not_leap_onto_it()
    {
        const float MaxStep = .3f;
        var kid = Yard.kids[0];
        var swing = Yard.swing;
        OccupyEverythingButSwing(Yard.kids[1]);
        for (int i = 0; i < 3; i++) swing.HandleOnTap();

        play.Tap(kid.Name);

        var previousPosition = kid.Transform.Position;
        float longestStep = 0;
        play.WaitUntil(() =>
        {
            longestStep = MathF.Max(longestStep, Vector3.Distance(previousPosition, kid.Transform.Position));
            previousPosition = kid.Transform.Position;
            return kid.AttachPoint == swing.attachPoint;
        }, timeout: 8);
        Assert.InRange(longestStep, 0, MaxStep);
    }

    [Fact]
    public void A_kid_who_finds_the_swing_occupied_goes_to_other_equipment()
    {
        var kid = Yard.kids[3];
        var bench = Yard.seeSaw.leftBench;
        OccupyEverythingButSwing(Yard.kids[1]);
        play.Tap(kid.Name);

        Yard.kids[0].AttachToPoint(Yard.swing.attachPoint);
        bench.CancelReservationFor(Yard.kids[1]);

        play.WaitUntil(() => kid.AttachPoint == bench, timeout: 8);
    }

    [Fact]
    public void A_swing_slows_down_when_its_rider_leaves_and_stops_some_seconds_later()
    {
        var swing = Yard.swing;
        var rider = Yard.kids[0];
        rider.AttachToPoint(swing.attachPoint);
        for (int i = 0; i < 2; i++) swing.HandleOnTap();
        Assert.Equal(Swing_BELL.Velocity.Fast, swing.CurrentVelocity);

        rider.Detach();

        Assert.Equal(Swing_BELL.Velocity.Slow, swing.CurrentVelocity);
        play.Wait(3.8f);
        Assert.Equal(Swing_BELL.Velocity.Slow, swing.CurrentVelocity);
        play.WaitUntil(() => swing.CurrentVelocity == Swing_BELL.Velocity.None, timeout: 3);
    }

    static void OccupyEverythingButSwing(Tottle_BELL kid)
    {
        AttachPoint[] otherSeats = [.. Yard.whaleSlide.AttachPoints, .. Yard.seeSaw.Attachpoints, Yard.rocket.attachpoint];
        foreach (var seat in otherSeats) seat.ReserveFor(kid);
    }
}
