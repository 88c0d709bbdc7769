using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the position limits that keep the train within a section of the railway line.</summary>
public class TrainLimitTests
{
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

    // Sets a limit just ahead of the train, and returns it as a fraction of the line.
    static float SetLimitAhead()
    {
        float limit = Train.sSplinePosition + .001f;
        Train.SetLimits(left: null, limit);
        return limit;
    }
}
