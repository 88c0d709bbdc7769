using Toybox.Toys.Motion;

namespace Mobbi.SchoolDays.Tests;

public sealed class YardTests
{
    readonly PlaySession play;

    public YardTests()
    {
        SchoolDaysSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("SchoolDays/Yard")).Run(1);
        play.RunUntil(static () => Yard.CanStartDisco, 20);
    }

    static SceneController_BELL Yard => SceneController_BELL.Instance!;

    [Fact]
    public void A_child_alone_on_the_see_saw_can_be_thrown_up_again_as_soon_as_it_sits()
    {
        var seeSaw = Yard.seeSaw;
        var kid = Yard.kids[0];
        kid.AttachToPoint(seeSaw.leftBench);
        play.Run(2);
        for (int i = 0; i < 2; i++)
        {
            seeSaw.OnTouched();
            play.RunUntil(() => !kid.IsAttached, .5f);
            play.RunUntil(() => kid.AttachPoint == seeSaw.leftBench, 1);
        }
    }

    [Fact]
    public void After_a_ride_on_the_slide_everybody_stands_where_he_stood_also_whoever_had_to_make_room()
    {
        var places = Yard.kids.ConvertAll(static kid => (Kid: kid, At: kid.Transform.Position));
        Yard.kids[1].AttachToPoint(Yard.whaleSlide.slideAttachpoint);
        play.Run(12);
        Assert.All(places, static place => Assert.InRange(Vector3.Distance(place.At, place.Kid.Transform.Position), 0, .4f));
    }

    [Fact]
    public void Who_is_let_go_before_a_bench_that_is_up_sits_down_on_it()
    {
        var seeSaw = Yard.seeSaw;
        var kid = Yard.kids[2];
        Yard.kids[0].AttachToPoint(seeSaw.leftBench);
        play.Run(2);
        int pointerId = play.Press(play.TouchPointOf(kid.Object.Name));
        play.Move(pointerId, Camera.Main!.ToScreen(seeSaw.rightBench.Transform.Position).AsVector2()).Run(.5f).Release(pointerId).Run(.1f);

        Assert.Equal(seeSaw.rightBench, kid.AttachPoint);
    }

    [Fact]
    public void The_bell_also_calls_whoever_is_in_the_air_or_about_to_sit_down()
    {
        var kid = Yard.kids[0];
        var teacher = Yard.teacher;
        kid.AttachToPoint(Yard.seeSaw.leftBench);
        play.Run(2);
        kid.WaveAt(null);
        Yard.seeSaw.OnTouched();
        play.RunUntil(() => !kid.IsAttached, .5f);
        teacher.JumpToAttachPoint(Yard.swing.attachPoint, 1, teacher.jumpCurve);
        Yard.bell.OnTouchedBellButton();

        play.RunUntil(() => !kid.IsOnScene && !teacher.IsOnScene, 40);
    }

    [Fact]
    public void The_bell_stops_ringing_though_somebody_has_sat_on_the_swing_since_before_the_break()
    {
        Yard.bell.OnTouchedBellButton();
        play.RunUntil(static () => Yard.bell.CurrentBellState == RecessAlarm_BELL.BellStates.KidsOffScene, 40);
        Yard.kids[0].AttachToPoint(Yard.swing.attachPoint);
        play.Run(1);
        Yard.bell.OnTouchedBellButton();

        play.RunUntil(static () => Yard.CanStartDisco, 20);
    }

    [Fact]
    public void Who_is_sent_to_a_swing_that_swings_waits_and_does_not_leap_onto_it()
    {
        var kid = Yard.kids[0];
        var friend = Yard.kids[1];
        var swing = Yard.swing;
        foreach (var other in (AttachPoint[])[.. Yard.whaleSlide.AttachPoints, .. Yard.seeSaw.Attachpoints, Yard.rocket.attachpoint])
            other.ReserveFor(friend);
        for (int i = 0; i < 3; i++) swing.HandleOnTap();
        play.Tap(kid.Name);

        var last = kid.Transform.Position;
        float leap = 0;
        play.RunUntil(() =>
        {
            leap = MathF.Max(leap, Vector3.Distance(last, kid.Transform.Position));
            last = kid.Transform.Position;
            return kid.AttachPoint == swing.attachPoint;
        }, 8);
        Assert.InRange(leap, 0, .3f);
    }

    [Fact]
    public void The_dog_follows_its_girl_in_though_a_finger_has_carried_it_off()
    {
        var dog = Scenes.FindAll<AssistDog_BELL>().Single();
        play.RunUntil(() => !dog.IsBusy);
        Yard.bell.OnTouchedBellButton();
        play.RunUntil(() => dog.IsBusy, 5).Drag(dog.Name, new Vector3(0, 1, -1)).RunUntil(() => dog.Transform.Position.X > 8);
    }

    [Fact]
    public void The_dog_sits_down_at_a_tap_and_gets_up_at_the_next()
    {
        var dog = Scenes.FindAll<AssistDog_BELL>().Single();
        play.Run(4);
        foreach (bool sits in (bool[])[true, false])
        {
            play.Tap(dog.Name).Run(.5f);
            Assert.Equal(sits, dog.Require<Animator>().State()?.Clip == AnimalTricks.Sitting);
            play.Run(2);
        }
    }

    [Fact]
    public void Nobody_runs_from_the_dog()
    {
        var dog = Scenes.FindAll<AssistDog_BELL>().Single();
        var kid = Yard.kids[1];
        play.Run(4).Drag(dog.Name, kid.Transform.Position.Add(x: .5f, y: .3f)).Run(6);
        for (int i = 0; i < 10; i++)
        {
            play.Run(.5f);
            Assert.InRange(Vector3.Distance(kid.sceneStandingPoint.Position, kid.Transform.Position), 0, .1f);
        }
    }

    [Fact]
    public void Nobody_who_waits_for_the_bell_is_seen_in_a_wide_window()
    {
        Screen.Resize(1680, 720);
        Yard.bell.OnTouchedBellButton();
        play.RunUntil(static () => Yard.bell.CurrentBellState == RecessAlarm_BELL.BellStates.KidsOffScene, 40).Run(8);

        Assert.All([.. Yard.kids, Yard.teacher], static tottle =>
            Assert.NotEqual(tottle.Transform.Position, Camera.Main!.ClampToView(tottle.Transform.Position, margin: -.5f)));
    }

    [Fact]
    public void Who_has_been_put_down_just_before_the_bell_stays_in()
    {
        var kid = Yard.kids[0];
        int pointerId = play.Press(play.TouchPointOf(kid.Object.Name));
        play.Move(pointerId, Camera.Main!.ToScreen(new(-4.5f, .2f, -1)).AsVector2()).Run(.5f).Release(pointerId);
        Yard.bell.OnTouchedBellButton();
        play.RunUntil(() => !kid.IsOnScene, 4).Run(3);

        Assert.Equal(kid.offSceneStandingPoint.Position, kid.Transform.Position);
    }

    [Fact]
    public void A_tap_on_somebody_who_slides_leaves_nobody_in_the_air()
    {
        var kid = Yard.kids[0];
        kid.AttachToPoint(Yard.whaleSlide.slideAttachpoint);
        play.RunUntil(() => kid.CurrentState is SlideAlongPathState, 3).Tap(kid.Object.Name);

        play.RunUntil(() => kid.CurrentState is BounceOnButtState, 2);
    }

    [Fact]
    public void A_rocket_whose_open_door_is_asked_for_again_waits_for_whoever_is_on_the_way()
    {
        var door = Yard.rocket.door;
        door.OpenDoor();
        play.Run(3);
        door.OpenDoor();
        play.Run(8);
        Assert.True(door.isOpen);
    }

    [Fact]
    public void A_rocket_that_has_landed_takes_others_while_its_riders_still_get_out()
    {
        var rocket = Yard.rocket;
        var kids = Yard.kids;
        foreach (var rider in kids[..2])
        {
            rider.AttachToPoint(rocket.attachpoint);
            play.Run(1);
        }
        rocket.LaunchSequence();
        play.Run(1);
        Assert.True(rocket.controlPanel.IsTouchable && !rocket.TakesKids);

        play.RunUntil(() => rocket.door.isOpen).Run(.2f);
        kids[2].AttachToPoint(rocket.attachpoint);
        Assert.Equal(rocket.attachpoint, kids[2].AttachPoint);
        play.RunUntil(() => !rocket.HasLaunched);
        Assert.All(kids[..3], static kid => Assert.True(kid.Object.IsActive));
    }

    [Fact]
    public void A_swing_slows_down_when_its_rider_leaves_and_rests_some_seconds_later()
    {
        var swing = Yard.swing;
        var kid = Yard.kids[0];
        kid.AttachToPoint(swing.attachPoint);
        for (int i = 0; i < 2; i++) swing.HandleOnTap();
        Assert.Equal(Swing_BELL.Velocity.Fast, swing.CurrentVelocity);
        kid.Detach();

        Assert.Equal(Swing_BELL.Velocity.Slow, swing.CurrentVelocity);
        play.Run(3.8f);
        Assert.Equal(Swing_BELL.Velocity.Slow, swing.CurrentVelocity);
        play.RunUntil(() => swing.CurrentVelocity == Swing_BELL.Velocity.None, 3);
    }
}
