namespace Mobbi.SpaceExplorers.Tests;

public sealed class FlightTests
{
    [Fact]
    public void Nobody_touches_the_shuttle_who_only_looks_in_from_next_door()
    {
        SpaceExplorersSet.Register();
        PlaySession.Open("SpaceExplorers").Run(5);
        var flight = Scenes.Loaded.SelectMany(static scene => scene.FindAll<FlyingSceneController>()).Single();
        Assert.False(flight.shuttle.IsInteractive);
    }

    [Fact]
    public void The_shuttle_is_seen_until_the_view_has_left_it()
    {
        SpaceExplorersSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor("SpaceExplorers/Flight")).Run(4);
        var shuttle = FlyingSceneController.Instance.shuttle.Object;
        play.Tap("Right arrow").Run(.2f);
        Assert.True(shuttle.IsActive);
        play.Run(3);
        Assert.False(shuttle.IsActive);
    }
}
