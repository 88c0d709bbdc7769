namespace Mobbi.AirplaneAdventures.Tests;

public sealed class ConveyorBeltTests
{
    [Fact]
    public void Taps_alternately_accelerate_and_reverse_the_conveyor_belt()
    {
        AirplaneAdventuresSet.Register();
        var play = PlaySession.Open("AirplaneAdventures/Airport");
        var belt = play.Find<AtTheAirportController>(nameof(AtTheAirportController)).conveyorBelt;
        play.Wait(1);
        foreach (float speedFactor in (float[])[2, -.9f, -2, .9f])
        {
            play.Tap(belt.Object.Name);
            play.Wait(.3f);
            Assert.Equal(speedFactor * belt.charWalkMaxSpeed, belt.CurrentSpeed, 3);
        }
    }
}
