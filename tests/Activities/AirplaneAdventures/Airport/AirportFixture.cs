namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>Base class for tests of the airport and its visitors.</summary>
public abstract class AirportFixture
{
    protected readonly PlaySession play;
    protected readonly AtTheAirportController airport;

    protected AirportFixture()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AirplaneAdventures/Airport"))
            .WaitUntil(static () => Mobbi.SubSceneSession.Current is { HasArrived: true });
        airport = AtTheAirportController.Instance!;
    }

    // Waits until the waiting area of the airport is full.
    protected void WaitForVisitors() => play.WaitUntil(() => airport.AirportVisitors.Count == airport.gateCapacity
        && airport.AirportVisitors.All(static visitor => visitor.IsWaitingAround), timeout: 60);

    /// <summary>Waits until an idle visitor is visible, and returns that visitor.</summary>
    protected AirportVisitor FindFreeVisitor()
    {
        AirportVisitor? visitor = null;
        play.WaitUntil(() =>
        {
            visitor = airport.AirportVisitors.FirstOrDefault(static visitor => visitor.IsWaitingAround && visitor.IsVisible);
            return visitor is not null;
        }, timeout: 60);
        return visitor!;
    }
}
