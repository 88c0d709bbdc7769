using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.YardBuilding;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the introduction in the train yard, which presents the engine, the shelf and the first brick.</summary>
public class YardIntroductionTests
{
    [Fact]
    public void The_game_begins_with_a_bare_engine_followed_by_the_shelf_and_a_single_brick()
    {
        var play = OpenTrainSet().Wait(1.5f);
        Assert.True(Train.IsBuildMode);
        Assert.False(MainScene.IsDrivingInterfaceShown);
        Assert.False(play.GetPanel().IsShown);
        Assert.False(play.GetConductor().Object.IsActive);

        play.Wait(2);
        Assert.Equal(new(0, 40), play.GetPanel().cloudDispenserGroup.AnchoredPosition, (a, b) => Vector2.Distance(a, b) < .01f);
        Assert.Empty(Building.LooseBricks);

        play.Wait(3);
        var brick = Assert.Single(Building.LooseBricks);
        Assert.True(brick.IsVisible);
        Assert.Equal(0, brick.Transform.Position.Y, .1f);
    }

    [Fact]
    public void Leaving_during_the_introduction_shows_neither_the_shelf_nor_a_brick()
    {
        var play = OpenTrainSet().Wait(1);
        MainScene.ShowNavigationUI();
        play.Wait(1.2f).LeaveStation();

        Assert.False(play.GetPanel().IsShown);
        Assert.Empty(Building.LooseBricks);
    }

    [Fact]
    public void The_shelf_can_be_opened_after_the_introduction_was_interrupted()
    {
        var play = OpenTrainSet().Wait(1);
        MainScene.ShowNavigationUI();
        play.Wait(1).Tap("Open shelf").Wait(.1f);

        Assert.True(Train.IsBuildMode);
        Assert.True(play.GetPanel().IsShown);
    }

    [Theory]
    [InlineData("Way")]
    [InlineData("Stop")]
    public void A_game_that_begins_on_the_line_has_a_complete_train_and_no_shelf(string place)
    {
        var play = OpenTrainSet(place).Wait(.2f);

        Assert.False(play.GetPanel().cloudDispenserGroup.Object.IsActive);
        Assert.Same(FindBrick("Cab").tottleAttachPoints[0], play.GetConductor().AttachPoint);
        Assert.Equal(4, Building.GetTottleAttachPoints().Count(seat => seat.IsAvailable && !seat.IsBlocked));
    }

    [Fact]
    public void A_game_that_begins_between_stations_shows_the_driving_controls()
    {
        OpenTrainSet(place: "Way").Wait(.2f);
        Assert.True(MainScene.IsDrivingInterfaceShown);
    }

    [Fact]
    public void A_game_that_begins_at_a_station_shows_no_driving_controls()
    {
        OpenTrainSet(place: "Stop").Wait(.2f);
        Assert.False(MainScene.IsDrivingInterfaceShown);
    }
}
