namespace Mobbi.HomeDecorating.Tests;

public sealed class BedroomTests
{
    readonly PlaySession play;

    public BedroomTests()
    {
        HomeDecoratingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("HomeDecorating/Bedroom")).Wait(2);
    }

    static HomeDecoratingColorWallSystem Wall => HomeDecoratingBedroomSceneController.Instance.colorWall;

    [Fact]
    public void A_flashing_brick_returns_to_its_own_colour_unless_a_tap_has_changed_it()
    {
        HomeDecoratingColorBrick tapped = Wall.brickGrid[0];
        HomeDecoratingColorBrick other = Wall.brickGrid[1];
        var originalColour = tapped.colors[0];
        var nextColour = tapped.colors[1];
        foreach (var brick in new[] { tapped, other }) brick.InviteToPlayColorWall();
        play.Wait(.1f);
        Assert.NotEqual(originalColour, tapped.colorMaterial.Color);

        Assert.True(tapped.SetColor());
        Assert.False(tapped.SetColor());
        play.Wait(1.5f);
        Assert.Equal(nextColour, tapped.colorMaterial.Color);
        Assert.Equal(other.colors[0], other.colorMaterial.Color);
    }

    [Fact]
    public void No_brick_of_the_wall_is_ever_pure_white() =>
        Assert.DoesNotContain(Wall.brickGrid, static brick => brick.colors.Contains(RgbaColour.White));
}
