namespace Mobbi.AirplaneAdventures.Tests;

public sealed class WalkwayTests
{
    [Fact]
    public void Taps_make_the_walkway_fast_and_turn_it_round_by_turns()
    {
        AirplaneAdventuresSet.Register();
        var play = PlaySession.Open("AirplaneAdventures/Airport");
        var belt = play.Find<AtTheAirportController>(nameof(AtTheAirportController)).conveyorBelt;
        play.Run(1);
        foreach (float progress in (float[])[2, -.9f, -2, .9f])
        {
            play.Tap(belt.Object.Name);
            play.Run(.3f);
            Assert.Equal(progress * belt.charWalkMaxSpeed, belt.CurrentSpeed, 3);
        }
    }
}
