using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Obstacles that stand on the wall tiles of a maze, with their probabilities.</summary>
/// <param name="CommonObstacle">Obstacle with the remaining probability.</param>
/// <param name="Obstacles">All other obstacles, with their probabilities in percent.</param>
public sealed record MazeTheme(string Name, MazeObstacle CommonObstacle, params (int Weight, MazeObstacle Thing)[] Obstacles)
{
    public IEnumerable<MazeObstacle> All => Obstacles.Select(static obstacle => obstacle.Thing).Append(CommonObstacle);

    public FilledPieceList Pieces => new()
    {
        Name = Name,
        FilledPieces =
        [
            new(100 - Obstacles.Sum(static obstacle => obstacle.Weight), CommonObstacle.Picture),
            .. Obstacles.Select(static obstacle => new WeightedObstacle(obstacle.Weight, obstacle.Thing.Picture)),
        ],
    };
}
