namespace Mobbi.AirplaneAdventures.Tests;

public sealed class AirportTests
{
    readonly PlaySession play;
    readonly AtTheAirportController airport;

    public AirportTests()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("AirplaneAdventures/Airport"))
            .WaitUntil(static () => Mobbi.SubSceneSession.Current is { HasArrived: true });
        airport = AtTheAirportController.Instance!;
    }

    // The drop positions range from the plane's nose to its tail, as fractions of the screen size.
    [Theory]
    [InlineData(.49f, .55f)]
    [InlineData(.53f, .6f)]
    [InlineData(.56f, .66f)]
    [InlineData(.6f, .55f)]
    [InlineData(.64f, .62f)]
    [InlineData(.71f, .6f)]
    [InlineData(.75f, .66f)]
    [InlineData(.8f, .6f)]
    [InlineData(.85f, .62f)]
    public void A_visitor_dropped_anywhere_on_the_plane_gets_a_seat(float x, float y)
    {
        play.WaitUntil(() => airport.ParkedAirplane is not null, timeout: 60).Wait(1);
        var visitor = FindFreeVisitor();

        play.Touch(visitor.Transform.Position.Add(y: 1)).MoveTo(Screen.Size * new Vector2(x, y)).Lift().Wait(.3f);

        Assert.NotNull(visitor.Seat);
    }

    [Fact]
    public void A_visitor_lifted_off_the_toilet_for_a_moment_sits_down_again_and_finishes()
    {
        var toilet = (Toilet)airport.toiletStation;
        var visitor = FindFreeVisitor();
        visitor.GoToStation(toilet);
        play.WaitUntil(() => toilet.StationPeg!.AttachedItem == visitor && !toilet.IsOpen, timeout: 60).Wait(3);

        play.Touch(visitor.Transform.Position.Add(y: 1)).MoveTo(GetTouchPoint(visitor) + new Vector2(0, 30)).Lift().Wait(.3f);

        Assert.Same(toilet.StationPeg, visitor.Seat);
        play.WaitUntil(() => visitor.Seat is null, timeout: 20);
    }

    [Fact]
    public void A_visitor_caught_in_mid_air_and_released_at_once_still_reaches_the_seat()
    {
        play.WaitUntil(() => airport.ParkedAirplane is not null, timeout: 60);
        var visitor = FindFreeVisitor();
        visitor.GoToStation(airport.planeBoardingStation);
        play.WaitUntil(() => visitor.Seat is not null, timeout: 60).Wait(.1f);

        play.Touch(visitor.Transform.Position.Add(y: 1)).MoveTo(GetTouchPoint(visitor) + new Vector2(25, 0), seconds: .05f).Lift().Wait(1);

        Assert.NotNull(visitor.Seat);
        // The short drag also counts as a tap, so the visitor waves before sitting down.
        play.WaitUntil(visitor.IsSitting, timeout: 5);
    }

    [Fact]
    public void All_visitors_in_the_toilet_queue_get_their_turn()
    {
        WaitForVisitors();
        List<AirportVisitor> queue = [.. airport.AirportVisitors];
        queue.ForEach(visitor => visitor.GoToStation(airport.toiletStation));

        play.WaitUntil(() =>
        {
            queue.RemoveAll(static visitor => visitor.Seat is not null);
            return queue.Count == 0;
        }, timeout: 120);
    }

    [Fact]
    public void Visitors_queueing_for_the_x_ray_stand_still_and_do_not_cover_its_door()
    {
        var xRay = (XRayMachine)airport.xRayStation;
        WaitForVisitors();
        foreach (var visitor in airport.AirportVisitors) visitor.GoToStation(xRay);
        play.WaitUntil(() => xRay.StationPeg!.AttachedItem is not null).Wait(4);
        List<Vector3> before = [.. GetPositions()];

        play.Wait(1);

        Assert.All(before.Zip(GetPositions(), Vector3.Distance), static distance => Assert.InRange(distance, 0, .1f));
        play.Tap(xRay.doorRenderer.Transform.Position);
        Assert.True(xRay.IsOpen);

        IEnumerable<Vector3> GetPositions() => airport.AirportVisitors.Select(static visitor => visitor.Transform.Position);
    }

    [Fact]
    public void A_visitor_pushed_off_the_screen_comes_back()
    {
        var visitor = FindFreeVisitor();
        visitor.Transform.Position = new(6.4f, 0, -.5f);

        play.WaitUntil(visitor.IsInSceneView, timeout: 20);
    }

    /// <summary>
    /// Speeds are positive if the walkway moves against the visitor, and negative if it moves in the visitor's direction.
    /// </summary>
    [Theory]
    [InlineData(1.8f)]
    [InlineData(4)]
    [InlineData(-1.8f)]
    [InlineData(-4)]
    public void A_visitor_gets_past_the_moving_walkway_at_any_speed_in_either_direction(float speed)
    {
        airport.conveyorBelt.CurrentSpeed = speed;
        WaitForVisitors();
        var visitor = airport.AirportVisitors.MinBy(static visitor => visitor.Transform.Position.X)!;
        visitor.GoToStation(airport.seatStations[0]);

        play.WaitUntil(() => visitor.Seat is not null, timeout: 12);
    }

    // Waits until the waiting area of the airport is full.
    void WaitForVisitors() => play.WaitUntil(() => airport.AirportVisitors.Count == airport.gateCapacity
        && airport.AirportVisitors.All(static visitor => visitor.IsWaitingAround), timeout: 60);

    AirportVisitor FindFreeVisitor()
    {
        AirportVisitor? visitor = null;
        play.WaitUntil(() =>
        {
            visitor = airport.AirportVisitors.FirstOrDefault(static visitor => visitor.IsWaitingAround && visitor.IsVisible);
            return visitor is not null;
        }, timeout: 60);
        return visitor!;
    }

    static Vector2 GetTouchPoint(AirportVisitor visitor) => Camera.Main!.ToScreen(visitor.Transform.Position.Add(y: 1)).AsVector2();
}
