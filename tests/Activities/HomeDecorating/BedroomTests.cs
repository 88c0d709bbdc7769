namespace Mobbi.HomeDecorating.Tests;

public sealed class BedroomTests
{
    readonly PlaySession play;

    public BedroomTests()
    {
        HomeDecoratingSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("HomeDecorating/Bedroom")).Run(2);
    }

    static HomeDecoratingColorWallSystem Wall => HomeDecoratingBedroomSceneController.Instance.colorWall;

    [Fact]
    public void A_flash_gives_back_the_colour_unless_a_tap_has_brought_a_new_one()
    {
        HomeDecoratingColorBrick tapped = Wall.brickGrid[0];
        HomeDecoratingColorBrick other = Wall.brickGrid[1];
        var old = tapped.colors[0];
        var next = tapped.colors[1];
        foreach (var brick in new[] { tapped, other }) brick.InviteToPlayColorWall();
        play.Run(.1f);
        Assert.NotEqual(old, tapped.colorMaterial.Color);

        Assert.True(tapped.SetColor());
        Assert.False(tapped.SetColor());
        play.Run(1.5f);
        Assert.Equal((next, other.colors[0]), (tapped.colorMaterial.Color, other.colorMaterial.Color));
    }

    [Fact]
    public void No_brick_begins_or_goes_on_in_pure_white() =>
        Assert.DoesNotContain(Wall.brickGrid, static brick => brick.colors.Contains(Tint.White));
}
