using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for dragging and flicking the train with a finger.</summary>
public class TrainDragTests
{
    /// <summary>Point where the finger grabs the train, relative to the engine.</summary>
    static readonly Vector3 engineHandle = new(-1, .3f, -1.1f);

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
    public void A_train_that_is_caught_at_top_speed_stays_in_the_picture()
    {
        CatchTrainAtTopSpeed();
        Assert.InRange(GetEnginePixel().X / Screen.Width, .3f, .65f);
    }

    [Fact]
    public void A_flick_cannot_exceed_top_speed()
    {
        CatchTrainAtTopSpeed().MoveTo(new Vector2(0, 300), seconds: .05f).Lift();
        Assert.Equal(-.015, Train.sSpeed, .0001);
    }

    [Fact]
    public void A_tap_with_a_sliding_finger_does_not_change_the_speed()
    {
        var play = OpenAt(OpenSection).Hold("Go", seconds: 7);
        float speed = Train.sSpeed;
        var pixel = GetEnginePixel(engineHandle);
        play.Touch(pixel).MoveTo(pixel - new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift();

        Assert.Equal(speed, Train.sSpeed, .0005f);
    }

    static TestFinger CatchTrainAtTopSpeed() => OpenAt(OpenSection).Hold("Go", seconds: 7).Touch(GetEnginePixel(engineHandle))
        .MoveTo(GetEnginePixel() - new Vector2(100, 0), seconds: .05f).Wait(2);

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
}
