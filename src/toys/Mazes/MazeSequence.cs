using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>The mazes of one visit, in their order: two easy, two medium and two hard ones, and then new ones for ever.</summary>
public sealed class MazeSequence
{
    readonly MobbiMazeGenerator mazeGenerator;
    readonly List<MazeCell[,]> mazes = [];

    /// <param name="onboards">Begins with a straight corridor, to learn how it is played.</param>
    public MazeSequence(MazeDimension size, bool onboards)
    {
        mazeGenerator = new(size.Width, size.Height);
        if (onboards) mazes.Add(mazeGenerator.DataToMaze(MobbiMazeGenerator.OnboardingMap));
        foreach (var type in new[] { MazeType.Easy, MazeType.Medium, MazeType.Hard }) mazes.AddRange(mazeGenerator.Take(2, type));
    }

    public MazeCell[,] GetMaze() => mazes.FirstOrAlternative(mazeGenerator.GetRandomMaze);
}
