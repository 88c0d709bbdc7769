namespace Mobbi.SpaceExplorers.Tests;

public sealed class FlightTests
{
    [Fact]
    public void Nobody_touches_the_shuttle_who_only_looks_in_from_next_door()
    {
        SpaceExplorersSet.Register();
        Play.Open("SpaceExplorers").Run(5);
        var flight = Scenes.Loaded.SelectMany(static scene => scene.FindAll<FlyingSceneController>()).Single();
        Assert.False(flight.shuttle.IsInteractive);
    }
}
