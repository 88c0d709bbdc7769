using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Set of obstacles for the wall tiles of a maze, with their probabilities.</summary>
/// <param name="CommonObstacle">Most common obstacle, which takes up the remaining probability.</param>
/// <param name="Obstacles">Other obstacles, with their probabilities in percent.</param>
public sealed record MazeTheme(string Name, MazeObstacle CommonObstacle, params (int Percent, MazeObstacle Obstacle)[] Obstacles)
{
    public IEnumerable<MazeObstacle> All => Obstacles.Select(static entry => entry.Obstacle).Append(CommonObstacle);

    public FilledPieceList Pieces => new()
    {
        Name = Name,
        FilledPieces =
        [
            new(100 - Obstacles.Sum(static entry => entry.Percent), CommonObstacle.Picture),
            .. Obstacles.Select(static entry => new WeightedObstacle(entry.Percent, entry.Obstacle.Picture)),
        ],
    };
}
