using Mobbi.TrainSetGo.Authoring;
using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for driving the train with the buttons, and for its speed and sounds.</summary>
public class DrivingTests
{
    [Fact]
    public void The_train_reaches_top_speed_while_go_is_held()
    {
        const double TopSpeed = .015;
        var play = OpenAt(OpenSection);

        play.Touch("Go").Wait(2);
        Assert.Equal(TopSpeed / 4, Train.sSpeed, .0002);

        play.Wait(5);
        Assert.Equal(TopSpeed, Train.sSpeed, .0002);
        Assert.InRange(GetEnginePixel().X / Screen.Width, .4f, .65f);
    }

    [Fact]
    public void A_second_finger_on_go_does_not_interrupt_the_first()
    {
        var play = OpenAt(OpenSection);
        play.Touch("Go").Wait(3);
        play.Tap("Go").Wait(4);

        Assert.Equal(Train.sMaxSpeed, Train.sSpeed, .0002f);
    }

    [Fact]
    public void Repeated_taps_on_stop_do_not_delay_the_stop()
    {
        var play = OpenAt(OpenSection).Hold("Go", seconds: 7);
        for (int i = 0; i < 8; i++) play.Tap("Stop").Wait(.1f);
        play.Wait(.6f);

        Assert.Equal(0, Train.sSpeed);
    }

    [Fact]
    public void The_train_rolls_to_a_stop_within_nine_seconds_after_go_is_released()
    {
        var play = OpenAt(OpenSection).Hold("Go", seconds: 7);

        play.Wait(7);
        Assert.True(Train.sSpeed > 0);

        play.Wait(1.5f);
        Assert.Equal(0, Train.sSpeed);
    }

    [Fact]
    public void Engine_and_wind_are_only_heard_while_the_train_moves()
    {
        const string WindLoop = "sfx_tsg_train_wind_loop";
        var play = OpenAt(OpenSection);

        var finger = play.Touch("Go").Wait(7);
        Assert.Equal(1.3, EnginePitch, .03);
        Assert.True(Sound.IsPlaying(WindLoop));

        finger.Lift().Wait(8.5f);
        Assert.Equal(0, EnginePitch);
        Assert.False(Sound.IsPlaying(WindLoop));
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

    [Fact]
    public void Park_takes_two_seconds_and_stops_the_train_at_its_destination()
    {
        var play = OpenAt(OpenSection);
        float destination = Train.sSplinePosition + .003f;
        float? speedOnArrival = null;

        Train.Park(destination, keepMoving: false, () => speedOnArrival = Train.sSpeed);
        play.Wait(1.9f);
        Assert.Null(speedOnArrival);
        play.Wait(.2f);

        Assert.Equal(0, speedOnArrival);
        Assert.Equal(destination, Train.sSplinePosition);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Park_can_let_the_train_drive_on_at_half_of_its_top_speed(int direction)
    {
        var play = OpenAt(OpenSection);
        float destination = Train.sSplinePosition + direction * .003f;
        float? speedOnArrival = null;

        Train.Park(destination, keepMoving: true, () => speedOnArrival = Train.sSpeed);
        play.Wait(1.9f);
        Assert.Null(speedOnArrival);
        play.Wait(.2f);

        Assert.Equal(direction * Train.sMaxSpeed / 2, speedOnArrival);
        Assert.True((Train.sSplinePosition - destination) * direction > 0);
    }

    [Fact]
    public void The_harmony_loop_plays_only_above_a_high_speed()
    {
        var play = OpenAt(OpenSection);
        Train.sMaxSpeed = .2f;

        Assert.False(IsHarmonyPlayingAt(.09f));
        Assert.True(IsHarmonyPlayingAt(.11f));
        Assert.False(IsHarmonyPlayingAt(.09f));

        bool IsHarmonyPlayingAt(float speed)
        {
            Train.sSpeed = speed;
            play.Wait(.05f);
            return Sound.IsPlaying("sfx_tsg_train_engine_drive_harmony_loop");
        }
    }

    [Fact]
    public void The_train_whistles_at_a_tap()
    {
        OpenAt(OpenSection).Tap("Nose");
        Assert.True(Sound.IsPlaying("sfx_tsg_train_choochoo"));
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
}
