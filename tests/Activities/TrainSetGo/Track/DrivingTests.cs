using Mobbi.TrainSetGo;
using Mobbi.TrainSetGo.Authoring;
using static Toybox.Activities.Tests.RailwayTestScene;
using static Toybox.Activities.Tests.TrainRide;

namespace Toybox.Activities.Tests;

public class DrivingTests
{
    /// <summary>Index of a track section without a station.</summary>
    const int OpenSection = Railway.MakeYourTrainSection + 1;

    /// <summary>Position relative to the engine at which a finger can grab the train.</summary>
    static readonly Vector3 engineHandle = new(-1, .3f, -1.1f);

    /// <summary>Returns the screen position of a point relative to the engine.</summary>
    static Vector2 GetEnginePixel(Vector3 offset = default) => OnScreen(Train.Transform.Position + offset);

    static float EnginePitch => Sound.GetBus("Train_Engine").Pitch;

    [Fact]
    public void The_train_reaches_top_speed_while_go_is_held_and_rolls_to_a_stop_afterwards()
    {
        var play = OpenAt(OpenSection);
        var finger = play.Touch("Go");
        play.Wait(2);
        Assert.Equal(.00375, Train.sSpeed, .0002);
        play.Wait(5);
        Assert.Equal(.015, Train.sSpeed, .0002);
        Assert.Equal(1.3, EnginePitch, .03);
        Assert.True(Sound.IsPlaying("sfx_tsg_train_wind_loop"));
        Assert.InRange(GetEnginePixel().X / Screen.Width, .4f, .65f);
        finger.Lift().Wait(7);
        Assert.True(Train.sSpeed > 0);
        play.Wait(1.5f);

        Assert.Equal((0, 0), (Train.sSpeed, EnginePitch));
        Assert.False(Sound.IsPlaying("sfx_tsg_train_wind_loop"));
    }

    [Fact]
    public void The_stop_button_is_shown_only_while_the_train_moves_and_go_overrides_it()
    {
        var play = OpenAt(OpenSection);
        var stop = MainScene.stopButton!.Object;
        Assert.False(stop.IsActive);
        play.Hold("Go", seconds: 3).Tap("Stop").Wait(2.7f);
        Assert.Equal(0, Train.sSpeed);
        Assert.False(stop.IsActive);
        play.Hold("Go", seconds: 3).Tap("Stop").Wait(.3f).Tap("Go").Wait(2);

        Assert.True(Train.sSpeed > .003f);
    }

    [Theory]
    [InlineData(0, 1280, 720)]
    [InlineData(-8.8f, 1024, 768)]
    [InlineData(-4.4f, 2560, 1280)]
    public void A_dragged_train_keeps_up_with_the_finger_on_any_cart_and_in_any_window_size(float cartOffsetX, int width, int height)
    {
        var play = OpenAt(OpenSection);
        Screen.Resize(width, height);
        play.Wait(3);
        var heldOffset = engineHandle + new Vector3(cartOffsetX, 0, 0);
        var finger = play.Touch(GetEnginePixel(heldOffset));
        var target = GetEnginePixel(heldOffset) + new Vector2(200, 0);
        finger.MoveTo(target, seconds: 1).Wait(.6f);
        Assert.Equal(target.X, GetEnginePixel(heldOffset).X, 35f);
        // When the train is released after a pause, it does not continue to roll.
        float x = CurrentEngineX;
        finger.Lift().Wait(1);

        Assert.Equal(x, CurrentEngineX, .1f);
    }

    [Fact]
    public void A_train_that_is_caught_at_top_speed_stays_in_the_picture_and_a_flick_cannot_exceed_top_speed()
    {
        var play = OpenAt(OpenSection).Hold("Go", seconds: 7);
        var finger = play.Touch(GetEnginePixel(engineHandle)).MoveTo(GetEnginePixel() - new Vector2(100, 0), seconds: .05f).Wait(2);
        Assert.InRange(GetEnginePixel().X / Screen.Width, .3f, .65f);
        finger.MoveTo(new Vector2(0, 300), seconds: .05f).Lift();

        Assert.Equal(-.015, Train.sSpeed, .0001);
    }

    [Fact]
    public void The_testing_helpers_keep_the_train_on_the_line()
    {
        var play = OpenAt(OpenSection);
        var helpers = new SceneObject(name: "Helpers").Add<TestingHelpers>(component => component.distanceOnTrack = .5f);
        helpers.TeleportTrainToDistanceOnTrack();
        Assert.Equal((.5f, .0075f), (Train.sSplinePosition, Train.sSpeed));
        helpers.TeleportTrainRightOfFirstBarrier();
        play.Wait(1);

        Assert.InRange(Train.sSplinePosition, 0, .01f);
        Assert.InRange(GetEnginePixel().X, 0, Screen.Width);
    }

    [Fact]
    public void A_pushed_train_leaves_its_station_and_the_arrow_leads_to_the_next_one()
    {
        var play = OpenAt(Railway.StationStopSection);
        play.Touch("Nose").MoveTo(new Vector2(Screen.Width, GetEnginePixel().Y), seconds: .3f).Lift().Wait(1);
        Assert.True(Train.sSpeed > 0);
        Assert.True(MainScene.IsDrivingInterfaceShown);
        play.Tap("Next station").WaitUntilParked();

        Assert.Equal(GetParkingX(Railway.RailStationSection), CurrentEngineX, .05f);
    }

    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(1, true, .0075f)]
    [InlineData(-1, true, -.0075f)]
    public void Park_takes_two_seconds_and_then_stops_the_train_or_lets_it_drive_on(int direction, bool keepMoving, float speed)
    {
        var play = OpenAt(OpenSection);
        float destination = Train.sSplinePosition + direction * .003f;
        float? speedOnArrival = null;
        Train.Park(destination, keepMoving, () => speedOnArrival = Train.sSpeed);
        play.Wait(1.9f);
        Assert.Null(speedOnArrival);
        play.Wait(.2f);

        Assert.Equal(speed, speedOnArrival);
        Assert.Equal(keepMoving, (Train.sSplinePosition - destination) * direction > 0);
    }

    [Fact]
    public void The_harmony_loop_plays_only_above_a_high_speed()
    {
        var play = OpenAt(OpenSection);
        Train.sMaxSpeed = .2f;
        foreach (float speed in new[] { .09f, .11f, .09f })
        {
            Train.sSpeed = speed;
            play.Wait(.05f);
            Assert.Equal(speed > .1f, Sound.IsPlaying("sfx_tsg_train_engine_drive_harmony_loop"));
        }
    }

    [Fact]
    public void A_train_that_enters_a_station_parks_there_although_go_is_held()
    {
        var play = OpenJustBeforeStation();
        play.Touch("Go");
        WaitForStation(play);

        AssertParksAtStation(play);
    }

    [Fact]
    public void A_train_that_enters_a_station_parks_there_although_a_finger_drags_it_on()
    {
        var play = OpenJustBeforeStation();
        play.Touch("Nose").MoveTo(new Vector2(Screen.Width, 300), seconds: 1);
        WaitForStation(play);

        AssertParksAtStation(play);
    }

    [Fact]
    public void A_train_that_enters_a_station_parks_there_although_it_brakes()
    {
        var play = OpenJustBeforeStation();
        play.Touch("Go");
        WaitForStation(play);
        Train.Brake();

        AssertParksAtStation(play);
    }

    static PlaySession OpenJustBeforeStation()
    {
        var play = OpenAt(OpenSection);
        Train.TeleportAndPark(Train.GetClosestDistanceOnTrack(new(GetParkingX(Railway.StationStopSection) - 6, 0, Railway.RailsZ)));
        Train.sSpeed = 0;
        return play.Wait(3);
    }

    static void WaitForStation(PlaySession play) => play.WaitUntil(() => MainScene.ActiveTrainStation is not null).Wait(.5f);

    static void AssertParksAtStation(PlaySession play)
    {
        play.WaitUntilParked().Wait(2);
        Assert.Equal(GetParkingX(Railway.StationStopSection), CurrentEngineX, .02f);
        Assert.Equal(0, Train.sSpeed);
        Assert.Equal(0, EnginePitch);
        Assert.False(Train.IsTrainMoving);
        Assert.False(MainScene.IsDrivingInterfaceShown);
    }

    [Fact]
    public void Neither_go_nor_dragging_moves_the_train_past_a_limit()
    {
        var play = OpenAt(OpenSection);
        float limit = SetLimitAhead();
        play.Touch("Nose").MoveTo(new Vector2(Screen.Width, 300)).Lift().Hold("Go", seconds: 3);

        Assert.Equal(limit, Train.sSplinePosition);
    }

    [Fact]
    public void An_arrow_button_moves_the_train_past_a_limit()
    {
        var play = OpenAt(OpenSection);
        SetLimitAhead();
        play.Hold("Go", seconds: 3).Tap("Next station").WaitUntilParked();

        Assert.Equal(GetParkingX(Railway.StationStopSection), CurrentEngineX, .05f);
    }

    // Prevents the train from driving on, and returns the limit as a fraction of the line.
    static float SetLimitAhead()
    {
        float limit = Train.sSplinePosition + .001f;
        Train.SetLimits(left: null, limit);
        return limit;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_moving_train_passes_both_ends_of_the_line_smoothly(int direction)
    {
        var play = OpenAt(OpenSection);
        // Distance from the middle of the line, as a fraction of its length.
        const float NearEnd = .48f;
        Train.TeleportAndPark(.5f + direction * NearEnd);
        Train.sSpeed = direction * .012f;
        play.Wait(.5f);

        AssertPassesEndSmoothly(direction, advance: _ => play.Wait(Time.FrameSeconds));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_dragged_train_passes_both_ends_of_the_line_smoothly(int direction)
    {
        const float PixelsPerFrame = 3;
        var play = OpenAt(OpenSection);
        // Distance from the middle of the line, as a fraction of its length.
        const float AlmostAtEnd = .495f;
        Train.TeleportAndPark(.5f + direction * AlmostAtEnd);
        Train.sSpeed = 0;
        play.Wait(3);
        var finger = play.Touch("Nose");
        var start = GetEnginePixel(new(2.6f, 2, -1));

        AssertPassesEndSmoothly(direction,
            advance: frame => finger.MoveTo(start + new Vector2(direction * PixelsPerFrame * frame, 0), Time.FrameSeconds));
    }

    /// <summary>Asserts that neither the camera nor the train jumps while the train passes an end of the line.</summary>
    /// <param name="advance">Advances the game by one frame. The argument is the index of the frame.</param>
    static void AssertPassesEndSmoothly(int direction, Action<int> advance)
    {
        const float TrainLength = 8.8f;
        var camera = Camera.Main!.Transform;
        var lastCarriage = Train.carriages[^1].Transform;
        bool sawClouds = false;
        for (int frame = 1; frame < 100; frame++)
        {
            float previousCameraX = camera.Position.X;
            var previousPixel = GetEnginePixel();
            advance(frame);
            Assert.InRange(MathF.IEEERemainder(camera.Position.X - previousCameraX, Railway.LoopLength), -1, 1);
            Assert.InRange(Vector2.Distance(previousPixel, GetEnginePixel()), 0, 15);
            Assert.Equal(TrainLength, CurrentEngineX - lastCarriage.Position.X, .1f);
            sawClouds |= MainScene.IsCloudTransitionRunning;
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
    public void Arrows_lead_out_of_a_station_and_behind_passing_clouds_to_another(int from, string leave, string jump, int to)
    {
        var play = OpenAt(StationSections[from]);
        Screen.Resize(width: 1440, height: 720);
        play.Tap(leave).Wait(3.6f).Tap(jump);
        var camera = Camera.Main!.Transform;
        while (MainScene.IsCloudTransitionRunning)
        {
            float previousX = camera.Position.X;
            play.Wait(Time.FrameSeconds);
            Assert.True(MainScene.IsScreenCoveredByClouds || MathF.Abs(camera.Position.X - previousX) < 1);
        }

        Assert.Equal(GetParkingX(StationSections[to]), CurrentEngineX, .05f);
        Assert.Equal(Railway.GetSectionCentreX(StationSections[to]), camera.Position.X, .2f);
        Assert.All(MainScene.navigationButtons, button => Assert.True(button.CanInteract));
    }

    [Fact]
    public void Passing_clouds_do_not_end_a_build_mode_that_has_just_begun()
    {
        var play = OpenAt(OpenSection).Tap("Previous station").WaitUntil(() => MainScene.ActiveTrainStation is not null);
        Train.SetBuildMode(true);
        MainScene.ShowBuildModeUI();
        play.Wait(4);
        Assert.False(MainScene.navigationButtons[1].CanInteract);
        play.Tap("Back").Wait(1);

        Assert.True(MainScene.navigationButtons[1].CanInteract);
        Assert.False(MainScene.backButton!.Object.IsActive);
    }

    [Fact]
    public void The_train_whistles_at_a_tap()
    {
        OpenAt(OpenSection).Tap("Nose");
        Assert.True(Sound.IsPlaying("sfx_tsg_train_choochoo"));
    }
}
