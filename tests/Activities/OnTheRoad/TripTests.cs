using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad.Tests;

public sealed class TripTests
{
    readonly Play play;

    public TripTests()
    {
        OnTheRoadSet.Register();
        play = Play.Open(PlaySet.WayTo("OnTheRoad/Trip")).Run(4);
    }

    static RoadtripSceneController Game => RoadtripSceneController.Instance;

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void The_car_halts_on_the_line_however_fast_it_was(int station)
    {
        while (Game.radio.station < station) Game.DialRadioUp();
        DriveToStop();
        Assert.InRange(Game.Station.Transform.Position.X - Game.stopLine.Position.X, -.05f, .05f);
        play.Run(3);
        Assert.InRange(Vector3.Distance(Game.Car.Transform.Position, Game.Station.parkingSpot.Position), 0, .05f);
        Assert.All(Game.Car.Owners, fig => Assert.False(Game.Car.HasOccupant(fig)));
    }

    [Fact]
    public void Who_leaves_at_a_stop_finds_the_family_in_the_car_and_the_car_on_the_road()
    {
        DriveToStop();
        play.Run(3);
        for (int visit = 0; visit < 4; visit++)
        {
            Game.HandleTransitionAway();
            play.Run(.5f);
            Game.HandleTransitionIn();
            Game.HandleTransitionInComplete();
            play.Run(4);
            Assert.Equal(Phase.Driving, Game.Now);
            Assert.True(Game.Car.IsFull() && !Game.Car.IsStopped);
            Assert.Single(Game.cars, static car => car.Object.IsActive);
            Assert.Equal(Game.Car.Object.Scene.Find("Road")!.Transform.Parent, Game.Car.Transform.Parent);
        }
    }

    void DriveToStop()
    {
        for (int second = 0; Game.Now != Phase.Parked; second++)
        {
            Assert.True(second < 150, "No stop has come.");
            play.Run(1);
        }
    }
}
