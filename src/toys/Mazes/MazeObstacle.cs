namespace Toybox.Toys.Mazes;

/// <summary>Obstacle that stands on a wall tile of a maze.</summary>
/// <param name="Sound">Name of the sound that is played when the obstacle is touched.</param>
public sealed record MazeObstacle(Texture Picture, string Sound)
{
    /// <summary>Larger variant that can replace the four obstacles on 2 × 2 wall tiles. Null if there is none.</summary>
    public MazeObstacle? Large { get; init; }

    /// <summary>Whether the obstacle lies flat on the ground, at a random angle and without a shadow.</summary>
    public bool IsFlat { get; init; }
}
