using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Toybox.Toys.Tests;

public sealed class MazeSequenceTests
{
    [Theory, InlineData(true), InlineData(false)]
    public void Mazes_get_harder_in_pairs_and_never_run_out(bool onboards)
    {
        var course = new MazeSequence(new(11, 9), onboards);
        var stored = new MobbiMazeGenerator(11, 9);
        if (onboards) Assert.Equal(Layout(stored.DataToMaze(MobbiMazeGenerator.OnboardingMap)), Layout(course.GetMaze()));
        foreach (var type in new[] { MazeType.Easy, MazeType.Medium, MazeType.Hard })
            Assert.Equal(stored.Take(2, type).Select(Layout).Order(), new[] { course.GetMaze(), course.GetMaze() }.Select(Layout).Order());
        Assert.NotEqual(Layout(course.GetMaze()), Layout(course.GetMaze()));

        static string Layout(MazeCell[,] maze) => string.Concat(maze.Cast<MazeCell>().Select(static cell => cell.Value));
    }
}
