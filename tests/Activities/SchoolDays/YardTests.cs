using Toybox.Toys.Motion;

namespace Mobbi.SchoolDays.Tests;

public sealed class YardTests
{
    readonly PlaySession play;

    public YardTests()
    {
        SchoolDaysSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("SchoolDays/Yard")).Wait(1);
        play.WaitUntil(static () => Yard.CanStartDisco, timeout: 20);
    }

    static SceneController_BELL Yard => SceneController_BELL.Instance!;

    static AssistDog_BELL Dog => Scenes.FindAll<AssistDog_BELL>().Single();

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
    public void After_a_ride_on_the_slide_all_kids_stand_where_they_stood_before()
    {
        var startPositions = Yard.kids.ConvertAll(static kid => (Kid: kid, Position: kid.Transform.Position));

        Yard.kids[1].AttachToPoint(Yard.whaleSlide.slideAttachpoint);
        play.Wait(12);

        Assert.All(startPositions, static start => Assert.InRange(Vector3.Distance(start.Position, start.Kid.Transform.Position), 0, .4f));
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
    public void The_bell_also_calls_figures_that_are_in_the_air_or_about_to_sit_down()
    {
        var kid = Yard.kids[0];
        kid.AttachToPoint(Yard.seeSaw.leftBench);
        play.Wait(2);
        kid.WaveAt(null);
        Yard.seeSaw.OnTouched();
        play.WaitUntil(() => !kid.IsAttached, timeout: .5f);
        var teacher = Yard.teacher;
        teacher.JumpToAttachPoint(Yard.swing.attachPoint, duration: 1, teacher.jumpCurve);

        Yard.bell.OnTouchedBellButton();

        play.WaitUntil(() => !kid.IsOnScene && !teacher.IsOnScene, timeout: 40);
    }

    [Fact]
    public void The_bell_stops_ringing_even_if_a_kid_has_sat_on_the_swing_since_before_the_break()
    {
        EndBreak();
        Yard.kids[0].AttachToPoint(Yard.swing.attachPoint);
        play.Wait(1);

        Yard.bell.OnTouchedBellButton();

        play.WaitUntil(static () => Yard.CanStartDisco, timeout: 20);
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
    public void The_dog_follows_its_girl_inside_even_after_it_was_dragged_away()
    {
        var dog = Dog;
        play.WaitUntil(() => !dog.IsBusy);
        Yard.bell.OnTouchedBellButton();
        play.WaitUntil(() => dog.IsBusy, timeout: 5);

        play.Drag(dog.Name, new Vector3(0, 1, -1));

        play.WaitUntil(() => dog.Transform.Position.X > 8);
    }

    [Fact]
    public void The_dog_sits_down_after_a_tap_and_gets_up_after_the_next_one()
    {
        var dog = Dog;
        play.Wait(4);

        play.Tap(dog.Name).Wait(.5f);
        Assert.True(IsSitting());

        play.Wait(2).Tap(dog.Name).Wait(.5f);
        Assert.False(IsSitting());

        bool IsSitting() => dog.Require<Animator>().CurrentState()?.Clip == AnimalTricks.Sitting;
    }

    [Fact]
    public void Kids_do_not_run_away_from_the_dog()
    {
        var kid = Yard.kids[1];
        play.Wait(4).Drag(Dog.Name, kid.Transform.Position.Add(x: .5f, y: .3f)).Wait(6);

        for (int i = 0; i < 10; i++)
        {
            play.Wait(.5f);
            float distance = Vector3.Distance(kid.sceneStandingPoint.Position, kid.Transform.Position);
            Assert.InRange(distance, 0, .1f);
        }
    }

    [Fact]
    public void Figures_that_wait_for_the_bell_are_off_the_screen_in_a_wide_window()
    {
        Screen.Resize(width: 1680, height: 720);

        EndBreak();
        play.Wait(8);

        Assert.All([.. Yard.kids, Yard.teacher], static figure =>
        {
            var position = figure.Transform.Position;
            Assert.NotEqual(position, Camera.Main!.ClampToView(position, margin: -.5f));
        });
    }

    [Fact]
    public void A_kid_dropped_just_before_the_bell_stays_inside()
    {
        var kid = Yard.kids[0];
        var finger = play.Touch(play.GetTouchPoint(kid.Object.Name));
        var dropPixel = Camera.Main!.ToScreen(new(-4.5f, .2f, -1)).AsVector2();
        finger.MoveTo(dropPixel).Wait(.5f).Lift();

        Yard.bell.OnTouchedBellButton();
        play.WaitUntil(() => !kid.IsOnScene, timeout: 4).Wait(3);

        Assert.Equal(kid.offSceneStandingPoint.Position, kid.Transform.Position);
    }

    [Fact]
    public void Tapping_a_kid_on_the_slide_does_not_leave_it_in_the_air()
    {
        var kid = Yard.kids[0];
        kid.AttachToPoint(Yard.whaleSlide.slideAttachpoint);
        play.WaitUntil(() => kid.CurrentState is SlideAlongPathState, timeout: 3).Tap(kid.Object.Name);

        play.WaitUntil(() => kid.CurrentState is BounceOnButtState, timeout: 2);
    }

    [Fact]
    public void A_rocket_whose_open_door_is_tapped_again_waits_for_kids_on_their_way()
    {
        var door = Yard.rocket.door;
        door.OpenDoor();
        play.Wait(3);
        door.OpenDoor();
        play.Wait(8);
        Assert.True(door.isOpen);
    }

    [Fact]
    public void A_rocket_that_has_landed_takes_new_riders_while_the_others_still_get_out()
    {
        var rocket = Yard.rocket;
        var kids = Yard.kids;
        foreach (var rider in kids[..2])
        {
            rider.AttachToPoint(rocket.attachpoint);
            play.Wait(1);
        }
        rocket.LaunchSequence();
        play.Wait(1);
        Assert.True(rocket.controlPanel.IsTouchable && !rocket.CanTakeKids);

        play.WaitUntil(() => rocket.door.isOpen).Wait(.2f);
        var lateKid = kids[2];
        lateKid.AttachToPoint(rocket.attachpoint);
        Assert.Equal(rocket.attachpoint, lateKid.AttachPoint);

        play.WaitUntil(() => !rocket.HasLaunched);
        Assert.All(kids[..3], static kid => Assert.True(kid.Object.IsActive));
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

    /// <summary>Rings the bell, and waits until all children have gone inside.</summary>
    void EndBreak()
    {
        Yard.bell.OnTouchedBellButton();
        play.WaitUntil(static () => Yard.bell.CurrentBellState == RecessAlarm_BELL.BellStates.KidsOffScene, timeout: 40);
    }

    static void OccupyEverythingButSwing(Tottle_BELL kid)
    {
        AttachPoint[] otherSeats = [.. Yard.whaleSlide.AttachPoints, .. Yard.seeSaw.Attachpoints, Yard.rocket.attachpoint];
        foreach (var seat in otherSeats) seat.ReserveFor(kid);
    }
}
