namespace Toybox.Examples.Tests;

public sealed class TowerTests
{
    [Fact]
    public void A_tower_stands_until_the_ball_comes_and_is_built_up_again()
    {
        Examples.Register();
        var play = PlaySession.Open("Examples/Tower");
        play.Run(.3f);
        var bricks = Scenes.FindFirst<TowerGame>()!.bricks;
        var places = bricks.Select(brick => brick.Transform.Position).ToArray();
        Assert.Equal(7.6f, places[^1].Y, .1f);
        play.Run(4);
        Assert.True(bricks.Count(brick => brick.Transform.Position.Y < 2) > bricks.Count / 2);
        play.Run(4);
        // Just let go, it still sways by some hundredths.
        for (int i = 0; i < bricks.Count; i++) Assert.Equal(0, Vector3.Distance(places[i], bricks[i].Transform.Position), .08f);
    }
}
