namespace Mobbi.HomeDecorating.Tests;

public sealed class KitchenTests
{
    readonly Play play;

    public KitchenTests()
    {
        HomeDecoratingSet.Register();
        play = Play.Open(PlaySet.WayTo("HomeDecorating/Kitchen")).Run(2);
    }

    [Theory]
    [InlineData("before the mixer", 0)]
    [InlineData("before the board", 4)]
    [InlineData("before the basin", 6)]
    public void A_brick_that_the_menu_drops_stands_upright_on_the_counter(string where, int offer)
    {
        var kitchen = SceneController_DECO.Instance;
        kitchen.menu.Buttons[offer].OnTap();
        play.Run(2);
        var brick = Assert.Single(kitchen.building.LooseBricks).Transform;
        Assert.True(brick.Up.Y > .99f && MathF.Abs(brick.Position.Y) < .05f,
            $"{where} it lies at {brick.Position}, with its top towards {brick.Up}");
    }
}
