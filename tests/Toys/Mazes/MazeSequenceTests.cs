using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Toybox.Toys.Tests;

public sealed class MazeSequenceTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_second_maze_is_harder_and_the_sequence_never_ends(bool hasOnboarding)
    {
        var sequence = new MazeSequence(new(Width: 11, Height: 9), hasOnboarding);
        var generator = new MobbiMazeGenerator(width: 11, height: 9);
        if (hasOnboarding) Assert.Equal(Layout(generator.DataToMaze(MobbiMazeGenerator.OnboardingMap)), Layout(sequence.GetMaze()));
        foreach (var type in new[] { MazeType.Easy, MazeType.Medium, MazeType.Hard })
        {
            string[] mazes = [Layout(sequence.GetMaze()), Layout(sequence.GetMaze())];
            Assert.Equal(generator.Take(2, type).Select(Layout).Order(), mazes.Order());
        }
        Assert.NotEqual(Layout(sequence.GetMaze()), Layout(sequence.GetMaze()));

        static string Layout(MazeCell[,] maze) => string.Concat(maze.Cast<MazeCell>().Select(static cell => cell.Value));
    }
}
