namespace Mobbi.AirplaneAdventures.Tests;

public sealed class VisitorWalkTests : AirportFixture
{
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
    public void A_visitor_who_is_tapped_again_and_again_on_the_way_to_the_toilet_arrives_there()
    {
        var visitor = FindFreeVisitor();
        visitor.GoToStation(airport.toiletStation);

        for (int taps = 0; taps < 50 && visitor.Seat is null; taps++)
        {
            play.Wait(.2f);
            visitor.OnTap(new());
        }

        Assert.Same(airport.toiletStation.StationPeg, visitor.Seat);
    }

    [Fact]
    public void Visitors_queueing_for_the_x_ray_stand_still()
    {
        QueueForXRay();
        List<Vector3> before = [.. GetPositions()];

        play.Wait(1);

        Assert.All(before.Zip(GetPositions(), Vector3.Distance), static distance => Assert.InRange(distance, 0, .1f));

        IEnumerable<Vector3> GetPositions() => airport.AirportVisitors.Select(static visitor => visitor.Transform.Position);
    }

    [Fact]
    public void Visitors_queueing_for_the_x_ray_do_not_cover_its_door()
    {
        var xRay = QueueForXRay();
        play.Wait(1);

        play.Tap(xRay.doorRenderer.Transform.Position);

        Assert.True(xRay.IsOpen);
    }

    // Sends all visitors to the X-ray machine, and waits until one of them is inside.
    XRayMachine QueueForXRay()
    {
        var xRay = (XRayMachine)airport.xRayStation;
        WaitForVisitors();
        foreach (var visitor in airport.AirportVisitors) visitor.GoToStation(xRay);
        play.WaitUntil(() => xRay.StationPeg!.AttachedItem is not null).Wait(4);
        return xRay;
    }

    [Fact]
    public void A_visitor_pushed_off_the_screen_comes_back()
    {
        var visitor = FindFreeVisitor();
        visitor.Transform.Position = new(6.4f, 0, -.5f);

        play.WaitUntil(visitor.IsInSceneView, timeout: 20);
    }

    /// <summary>Covers both directions of the conveyor belt. At a positive speed, the belt runs against the visitor.</summary>
    [Theory]
    [InlineData(1.8f)]
    [InlineData(4)]
    [InlineData(-1.8f)]
    [InlineData(-4)]
    public void A_visitor_gets_past_the_conveyor_belt_at_any_speed_in_either_direction(float speed)
    {
        airport.conveyorBelt.CurrentSpeed = speed;
        WaitForVisitors();
        var visitor = airport.AirportVisitors.MinBy(static visitor => visitor.Transform.Position.X)!;
        visitor.GoToStation(airport.seatStations[0]);

        play.WaitUntil(() => visitor.Seat is not null, timeout: 12);
    }

    [Fact]
    public void A_visitor_who_is_leaving_the_toilet_gets_out_even_if_the_door_is_shut()
    {
        var toilet = (Toilet)airport.toiletStation;
        var visitor = FindFreeVisitor();
        visitor.GoToStation(toilet);
        play.WaitUntil(() => visitor.Seat is not null && !toilet.IsOpen, timeout: 60).WaitUntil(() => toilet.IsOpen, timeout: 30);

        play.WaitUntil(() => visitor.IsInAir).Wait(.1f);
        toilet.OnDoorTap();

        play.WaitUntil(() => visitor.Seat is null, timeout: 2);
    }
}
