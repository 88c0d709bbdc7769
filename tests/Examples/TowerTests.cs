/*
 * Notes where the bricks stand, lets the ball knock them down without any touch, and compares
 * their places once the tower is rebuilt.
 */
namespace Toybox.Examples.Tests;

public sealed class TowerTests
{
    [Fact]
    public void Ball_knocks_the_tower_over_and_the_tower_is_rebuilt()
    {
        Examples.Register();
        var play = PlaySession.Open("Examples/Tower");
        play.Wait(.3f);
        var bricks = Scenes.FindFirst<TowerGame>()!.bricks;
        // ToArray reads the positions now; a lazy query would read them at the end and compare
        // each brick with itself.
        var initialPositions = bricks.Select(static brick => brick.Transform.Position).ToArray();
        Assert.Equal(7.6f, initialPositions[^1].Y, .1f);
        play.Wait(4);
        int fallenBricks = bricks.Count(static brick => brick.Transform.Position.Y < 2);
        Assert.True(fallenBricks > bricks.Count / 2);
        play.Wait(4);
        // Maximum deviation of a brick, in units. The rebuilt tower still sways slightly.
        const float Tolerance = .08f;
        for (int i = 0; i < bricks.Count; i++)
            Assert.Equal(0, Vector3.Distance(initialPositions[i], bricks[i].Transform.Position), Tolerance);
    }
}
