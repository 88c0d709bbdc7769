namespace Mobbi.AirplaneAdventures.Tests;

public sealed class AirportTests
{
    // Shares of the picture, from the nose of the plane to its tail.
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
    public void Whoever_is_dropped_on_the_plane_gets_a_seat(float x, float y)
    {
        AirplaneAdventuresSet.Register();
        var play = Play.Open(PlaySet.WayTo("AirplaneAdventures/Airport")).RunUntil(static () => Visit.Current is { HasArrived: true });
        var airport = AtTheAirportController.Instance!;
        play.RunUntil(() => airport.ParkedAirplane is not null, 60).Run(1);
        var visitor = airport.AirportVisitors.First(static one => one.IsLoitering && one.IsVisible);
        int finger = play.Press(Camera.Main!.ToScreen(visitor.Transform.Position.Add(y: 1)).AsVector2());
        play.Move(finger, Screen.Size * new Vector2(x, y)).Release(finger).Run(.3f);
        Assert.NotNull(visitor.Seat);
    }
}
