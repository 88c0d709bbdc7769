using Mobbi.TrainSetGo;
using Mobbi.TrainSetGo.Authoring;
using static Toybox.Activities.Tests.BareLine;
using static Toybox.Activities.Tests.Journey;

namespace Toybox.Activities.Tests;

public class DrivingTests
{
    const int Open = Railway.MakeYourTrain + 1;

    static Vector2 OnEngine(Vector3 ahead = default) => OnScreen(Train.Transform.Position + ahead);

    static float EnginePitch => Sound.Bus("Train_Engine").Pitch;

    [Fact]
    public void Holding_go_brings_it_to_top_speed_and_then_it_rolls_out()
    {
        var play = OpenAt(Open);
        int pointerId = play.Press("Go");
        play.Run(2);
        Assert.Equal(.00375, Train.sSpeed, .0002);
        play.Run(5);
        Assert.Equal(.015, Train.sSpeed, .0002);
        Assert.Equal(1.3, EnginePitch, .03);
        Assert.True(Sound.IsPlaying("sfx_tsg_train_wind_loop"));
        Assert.InRange(OnEngine().X / Screen.Width, .4f, .65f);
        play.Release(pointerId).Run(7);
        Assert.True(Train.sSpeed > 0);
        play.Run(1.5f);
        Assert.Equal((0, 0), (Train.sSpeed, EnginePitch));
        Assert.False(Sound.IsPlaying("sfx_tsg_train_wind_loop"));
    }

    [Fact]
    public void Stop_is_there_only_while_it_rolls_and_go_has_the_last_word()
    {
        var play = OpenAt(Open);
        var stop = TheLine.stopButton!.Object;
        Assert.False(stop.IsActive);
        play.Hold("Go", 3).Tap("Stop").Run(2.7f);
        Assert.Equal(0, Train.sSpeed);
        Assert.False(stop.IsActive);
        play.Hold("Go", 3).Tap("Stop").Run(.3f).Tap("Go").Run(2);
        Assert.True(Train.sSpeed > .003f);
    }

    [Theory]
    [InlineData(0, 1280, 720)]
    [InlineData(-8.8f, 1024, 768)]
    [InlineData(-4.4f, 2560, 1280)]
    public void It_keeps_pace_with_a_finger_on_any_cart_and_any_screen(float cart, int width, int height)
    {
        var play = OpenAt(Open);
        Screen.Resize(width, height);
        play.Run(3);
        var held = new Vector3(cart - 1, .3f, -1.1f);
        int pointerId = play.Press(OnEngine(held));
        var target = OnEngine(held) + new Vector2(200, 0);
        play.Move(pointerId, target, 1).Run(.6f);
        Assert.Equal(target.X, OnEngine(held).X, 35f);
        // Held still, it has no swing left.
        float x = X;
        play.Release(pointerId).Run(1);
        Assert.Equal(x, X, .1f);
    }

    [Fact]
    public void Caught_at_top_speed_it_stays_in_the_picture_and_no_fling_makes_it_faster_than_that()
    {
        var play = OpenAt(Open).Hold("Go", 7);
        int pointerId = play.Press(OnEngine(new(-1, .3f, -1.1f)));
        play.Move(pointerId, OnEngine() - new Vector2(100, 0), .05f).Run(2);
        Assert.InRange(OnEngine().X / Screen.Width, .3f, .65f);
        play.Move(pointerId, new Vector2(0, 300), .05f).Release(pointerId);
        Assert.Equal(-.015, Train.sSpeed, .0001);
    }

    [Fact]
    public void Developers_are_taken_along_the_line_and_never_off_it()
    {
        var play = OpenAt(Open);
        var helpers = new SceneObject("Helpers").Add<TestingHelpers>(helpers => helpers.distanceOnTrack = .5f);
        helpers.TeleportTrainToDistanceOnTrack();
        Assert.Equal((.5f, .0075f), (Train.sSplinePosition, Train.sSpeed));
        helpers.TeleportTrainRightOfFirstBarrier();
        play.Run(1);
        Assert.InRange(Train.sSplinePosition, 0, .01f);
        Assert.InRange(OnEngine().X, 0, Screen.Width);
    }

    [Fact]
    public void A_push_takes_it_out_of_a_station_and_the_arrows_know_which_way()
    {
        var play = OpenAt(Railway.StationStop);
        int pointerId = play.Press("Nose");
        play.Move(pointerId, new Vector2(Screen.Width, OnEngine().Y), .3f).Release(pointerId).Run(1);
        Assert.True(Train.sSpeed > 0);
        Assert.True(TheLine.IsDrivingInterfaceShown);
        play.Tap("Next station").UntilParked();
        Assert.Equal(ParkingAt(Railway.RailStation), X, .05f);
    }

    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(1, true, .0075f)]
    [InlineData(-1, true, -.0075f)]
    public void Led_to_a_place_it_stays_there_or_drives_on(int direction, bool keepMoving, float speed)
    {
        var play = OpenAt(Open);
        float place = Train.sSplinePosition + direction * .003f;
        float? reached = null;
        Train.Park(place, keepMoving, () => reached = Train.sSpeed);
        play.Run(1.9f);
        Assert.Null(reached);
        play.Run(.2f);
        Assert.Equal(speed, reached);
        Assert.Equal(keepMoving, (Train.sSplinePosition - place) * direction > 0);
    }

    [Fact]
    public void A_train_that_a_scene_lets_race_sings()
    {
        var play = OpenAt(Open);
        Train.sMaxSpeed = .2f;
        foreach (float speed in new[] { .09f, .11f, .09f })
        {
            Train.sSpeed = speed;
            play.Run(.05f);
            Assert.Equal(speed > .1f, Sound.IsPlaying("sfx_tsg_train_engine_drive_harmony_loop"));
        }
    }

    [Theory]
    [InlineData("brake")]
    [InlineData("finger")]
    [InlineData("go")]
    public void Nothing_moves_it_on_once_a_station_has_it(string meddler)
    {
        var play = OpenAt(Open);
        Train.TeleportAndPark(Train.GetClosestDistanceOnTrack(new(ParkingAt(Railway.StationStop) - 6, 0, Railway.RailsZ)));
        Train.sSpeed = 0;
        play.Run(3);
        if (meddler == "finger") play.Move(play.Press("Nose"), new Vector2(Screen.Width, 300), 1);
        else play.Press("Go");
        play.RunUntil(() => TheLine.ActiveTrainStation is not null).Run(.5f);
        if (meddler == "brake") Train.Brake();
        play.UntilParked().Run(2);
        Assert.Equal(ParkingAt(Railway.StationStop), X, .02f);
        Assert.Equal((0, 0), (Train.sSpeed, EnginePitch));
        Assert.False(Train.IsTrainMoving || TheLine.IsDrivingInterfaceShown);
    }

    [Fact]
    public void Neither_go_nor_a_finger_takes_it_past_a_limit_but_an_arrow_does()
    {
        var play = OpenAt(Open);
        float limit = Train.sSplinePosition + .001f;
        Train.SetLimits(null, limit);
        int pointerId = play.Press("Nose");
        play.Move(pointerId, new Vector2(Screen.Width, 300)).Release(pointerId).Hold("Go", 3);
        Assert.Equal(limit, Train.sSplinePosition);
        play.Tap("Next station").UntilParked();
        Assert.Equal(ParkingAt(Railway.StationStop), X, .05f);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    [InlineData(-1, true)]
    public void It_comes_round_at_both_ends_without_a_jolt(int direction, bool byFinger)
    {
        var play = OpenAt(Open);
        Train.TeleportAndPark(.5f + direction * (byFinger ? .495f : .48f));
        Train.sSpeed = byFinger ? 0 : direction * .012f;
        play.Run(byFinger ? 3 : .5f);
        int pointerId = byFinger ? play.Press("Nose") : 0;
        var position = OnEngine(new(2.6f, 2, -1));
        var eye = Camera.Main!.Transform;
        var last = Train.carriages[^1].Transform;
        bool sawClouds = false;
        for (int frame = 1; frame < 100; frame++)
        {
            float before = eye.Position.X;
            var seen = OnEngine();
            if (byFinger) play.Move(pointerId, position + new Vector2(direction * 3 * frame, 0), 1 / 60f);
            else play.Run(1 / 60f);
            Assert.InRange(MathF.IEEERemainder(eye.Position.X - before, Railway.Period), -1, 1);
            Assert.InRange(Vector2.Distance(seen, OnEngine()), 0, 15);
            Assert.Equal(8.8f, X - last.Position.X, .1f);
            sawClouds |= TheLine.AreCloudsPassing;
        }
        Assert.True(sawClouds);
        Assert.Equal(direction > 0, Train.sSplinePosition < .5f);
    }

    [Theory]
    [InlineData(1, "Next station", "Next station", 2)]
    [InlineData(1, "Next station", "Previous station", 1)]
    [InlineData(1, "Previous station", "Next station", 1)]
    [InlineData(0, "Previous station", "Previous station", 3)]
    [InlineData(3, "Next station", "Next station", 0)]
    public void Arrows_lead_out_of_a_station_and_behind_the_clouds_to_another(int from, string leave, string jump, int to)
    {
        var play = OpenAt(Stations[from]);
        Screen.Resize(1440, 720);
        play.Tap(leave).Run(3.6f).Tap(jump);
        var eye = Camera.Main!.Transform;
        while (TheLine.AreCloudsPassing)
        {
            float before = eye.Position.X;
            play.Run(1 / 60f);
            Assert.True(TheLine.DoCloudsCoverScreen || MathF.Abs(eye.Position.X - before) < 1);
        }
        Assert.Equal(ParkingAt(Stations[to]), X, .05f);
        Assert.Equal(Railway.MiddleOf(Stations[to]), eye.Position.X, .2f);
        Assert.All(TheLine.navigationButtons, button => Assert.True(button.CanInteract));
    }

    [Fact]
    public void Passing_clouds_do_not_end_the_building_that_has_just_begun()
    {
        var play = OpenAt(Open).Tap("Previous station").RunUntil(() => TheLine.ActiveTrainStation is not null);
        Train.SetBuildMode(true);
        TheLine.ShowBuildModeUI();
        play.Run(4);
        Assert.False(TheLine.navigationButtons[1].CanInteract);
        play.Tap("Back").Run(1);
        Assert.True(TheLine.navigationButtons[1].CanInteract);
        Assert.False(TheLine.backButton!.Object.IsActive);
    }

    [Fact]
    public void A_tap_makes_it_whistle()
    {
        OpenAt(Open).Tap("Nose");
        Assert.True(Sound.IsPlaying("sfx_tsg_train_choochoo"));
    }
}
