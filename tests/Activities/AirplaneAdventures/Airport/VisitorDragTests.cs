namespace Mobbi.AirplaneAdventures.Tests;

public sealed class VisitorDragTests : AirportFixture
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

    static Vector2 GetTouchPoint(AirportVisitor visitor) => Camera.Main!.ToScreen(visitor.Transform.Position.Add(y: 1)).AsVector2();
}
