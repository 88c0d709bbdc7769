/*
 * Moves the puppy through a maze by dragging and by tapping, and reads the outcome from its cell.
 * The scene gets 3.5 seconds before the first touch.
 */
using Mobbi.Mazes;

namespace Toybox.Examples.Tests;

public sealed class MazeGameTests
{
    readonly PlaySession play;

    public MazeGameTests()
    {
        Examples.Register();
        play = PlaySession.Open("Examples/Maze");
        play.Wait(3.5f);
    }

    /// <summary>
    /// Looked up on each use, so it also holds after a new maze has started.
    /// </summary>
    static MobbiDraggableMazePiece Puppy => Scenes.FindFirst<MobbiDraggableMazePiece>()!;

    [Fact]
    public void Puppy_reaches_the_goal_and_a_harder_maze_starts()
    {
        play.Drag("PlayerPiece", onto: "TargetPiece", holdSeconds: .5f).Wait(1);
        Assert.Equal(10, Puppy.Cell.X);
        play.Wait(8);
        // Back in column 0, at the start of the next maze.
        Assert.Equal(0, Puppy.Cell.X);
        Assert.True(Scenes.FindAll<MobbiPathMazePiece>().Select(piece => piece.Cell.Y).Distinct().Count() > 2);
    }

    [Fact]
    public void Puppy_runs_to_the_tapped_tile()
    {
        var tile = Scenes.FindAll<MobbiPathMazePiece>().First(piece => piece.Cell.X == 6);
        play.Tap(tile.ImageTransform.Transform.Position).Wait(2);
        Assert.Equal(tile.Cell, Puppy.Cell);
    }
}
