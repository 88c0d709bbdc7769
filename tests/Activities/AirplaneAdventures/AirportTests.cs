namespace Mobbi.AirplaneAdventures.Tests;

public sealed class AirportTests
{
    // Drop positions from the plane's nose to its tail, as fractions of the screen size.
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
        var (play, airport) = Visit();
        play.WaitUntil(() => airport.ParkedAirplane is not null, atMost: 60).Wait(1);
        var visitor = FindFreeVisitor(play, airport);
        int pointerId = play.Press(Middle(visitor));
        play.Move(pointerId, Screen.Size * new Vector2(x, y)).Release(pointerId).Wait(.3f);
        Assert.NotNull(visitor.Seat);
    }

    [Fact]
    public void A_visitor_lifted_off_the_toilet_for_a_moment_sits_down_again_and_finishes()
    {
        var (play, airport) = Visit();
        var toilet = (Toilet)airport.toiletStation;
        var visitor = FindFreeVisitor(play, airport);
        visitor.GoToStation(toilet);
        play.WaitUntil(() => toilet.StationPeg!.AttachedItem == visitor && !toilet.IsOpen, atMost: 60).Wait(3);
        int pointerId = play.Press(Middle(visitor));
        play.Move(pointerId, Middle(visitor) + new Vector2(0, 30)).Release(pointerId).Wait(.3f);
        Assert.Same(toilet.StationPeg, visitor.Seat);
        play.WaitUntil(() => visitor.Seat is null, atMost: 20);
    }

    [Fact]
    public void A_visitor_caught_in_mid_air_and_released_at_once_still_reaches_the_seat()
    {
        var (play, airport) = Visit();
        play.WaitUntil(() => airport.ParkedAirplane is not null, atMost: 60);
        var visitor = FindFreeVisitor(play, airport);
        visitor.GoToStation(airport.planeBoardingStation);
        play.WaitUntil(() => visitor.Seat is not null, atMost: 60).Wait(.1f);
        int pointerId = play.Press(Middle(visitor));
        play.Move(pointerId, Middle(visitor) + new Vector2(25, 0), seconds: .05f).Release(pointerId).Wait(1);
        Assert.NotNull(visitor.Seat);
        // The short drag also counts as a tap, so the visitor waves before sitting down.
        play.WaitUntil(visitor.IsSitting, atMost: 5);
    }

    [Fact]
    public void All_visitors_in_the_toilet_queue_get_their_turn()
    {
        var (play, airport) = Visit();
        play.WaitUntil(() => airport.AirportVisitors.Count == 5
            && airport.AirportVisitors.All(static visitor => visitor.IsWaitingAround), atMost: 60);
        List<AirportVisitor> waiting = [.. airport.AirportVisitors];
        waiting.ForEach(visitor => visitor.GoToStation(airport.toiletStation));
        play.WaitUntil(() => waiting.RemoveAll(static visitor => visitor.Seat is not null) > 0 && waiting.Count == 0, atMost: 120);
    }

    [Fact]
    public void Visitors_queueing_for_the_x_ray_stand_still_and_do_not_cover_its_door()
    {
        var (play, airport) = Visit();
        play.WaitUntil(() => airport.AirportVisitors.Count == 5
            && airport.AirportVisitors.All(static visitor => visitor.IsWaitingAround), atMost: 60);
        foreach (var visitor in airport.AirportVisitors) visitor.GoToStation(airport.xRayStation);
        play.WaitUntil(() => airport.xRayStation.StationPeg!.AttachedItem is not null).Wait(4);
        List<Vector3> before = [.. Positions()];

        play.Wait(1);

        Assert.All(before.Zip(Positions(), Vector3.Distance), static distance => Assert.InRange(distance, 0, .1f));
        var xRay = (XRayMachine)airport.xRayStation;
        play.Tap(Camera.Main!.ToScreen(xRay.doorRenderer.Transform.Position).AsVector2());
        Assert.True(xRay.IsOpen);

        IEnumerable<Vector3> Positions() => airport.AirportVisitors.Select(static visitor => visitor.Transform.Position);
    }

    [Fact]
    public void A_visitor_pushed_off_the_screen_comes_back()
    {
        var (play, airport) = Visit();
        var visitor = FindFreeVisitor(play, airport);
        visitor.Transform.Position = new(6.4f, 0, -.5f);
        play.WaitUntil(visitor.IsInSceneView, atMost: 20);
    }

    /// <summary>The speed of the walkway is positive against the visitor's direction, and negative along it.</summary>
    [Theory]
    [InlineData(1.8f)]
    [InlineData(4)]
    [InlineData(-1.8f)]
    [InlineData(-4)]
    public void A_visitor_gets_past_the_moving_walkway_at_any_speed_in_either_direction(float speed)
    {
        var (play, airport) = Visit();
        airport.conveyorBelt.CurrentSpeed = speed;
        play.WaitUntil(() => airport.AirportVisitors.Count == 5
            && airport.AirportVisitors.All(static visitor => visitor.IsWaitingAround), atMost: 60);
        var visitor = airport.AirportVisitors.MinBy(static visitor => visitor.Transform.Position.X)!;
        visitor.GoToStation(airport.seatStations[0]);
        play.WaitUntil(() => visitor.Seat is not null, atMost: 12);
    }

    static (PlaySession, AtTheAirportController) Visit()
    {
        AirplaneAdventuresSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AirplaneAdventures/Airport"))
            .WaitUntil(static () => Mobbi.SubSceneSession.Current is { HasArrived: true });
        return (play, AtTheAirportController.Instance!);
    }

    static AirportVisitor FindFreeVisitor(PlaySession play, AtTheAirportController airport)
    {
        AirportVisitor? free = null;
        play.WaitUntil(() => (free = airport.AirportVisitors.FirstOrDefault(static visitor => visitor.IsWaitingAround
            && visitor.IsVisible)) is not null, atMost: 60);
        return free!;
    }

    static Vector2 Middle(AirportVisitor visitor) => Camera.Main!.ToScreen(visitor.Transform.Position.Add(y: 1)).AsVector2();
}
