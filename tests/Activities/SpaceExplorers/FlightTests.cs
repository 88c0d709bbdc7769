namespace Mobbi.SpaceExplorers.Tests;

public sealed class FlightTests
{
    [Fact]
    public void The_shuttle_cannot_be_touched_while_the_player_is_still_in_the_neighbouring_scene()
    {
        SpaceExplorersSet.Register();
        PlaySession.Open("SpaceExplorers").Wait(5);
        var flight = Scenes.Loaded.SelectMany(static scene => scene.FindAll<FlyingSceneController>()).Single();
        Assert.False(flight.shuttle.IsInteractive);
    }

    [Fact]
    public void The_shuttle_is_visible_until_its_scene_has_left_the_screen()
    {
        SpaceExplorersSet.Register();
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("SpaceExplorers/Flight")).Wait(4);
        var shuttle = FlyingSceneController.Instance.shuttle.Object;
        play.Tap("Right arrow").Wait(.2f);
        Assert.True(shuttle.IsActive);
        play.Wait(3);
        Assert.False(shuttle.IsActive);
    }
}
